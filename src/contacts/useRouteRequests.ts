import { type RouteProp, useIsFocused, useNavigation, useRoute } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import type { TalkRoutes } from '../ui/navigation/routes';

type Requests = { openAddSheet: () => void; openInvitation: (token: string) => void };

/** Does what the create menu or a link opened the contacts for, once. */
export function useRouteRequests({ openAddSheet, openInvitation }: Requests) {
  const isFocused = useIsFocused();
  const navigation = useNavigation<NativeStackNavigationProp<TalkRoutes, 'AllContacts'>>();
  const { openAddModal = false, inviteToken } =
    useRoute<RouteProp<TalkRoutes, 'AllContacts'>>().params ?? {};
  const serve = useEffectEvent(() => {
    if (openAddModal) openAddSheet();
    if (inviteToken) openInvitation(inviteToken);
    navigation.setParams({ openAddModal: undefined, inviteToken: undefined });
  });
  const isAsked = isFocused && (openAddModal || !!inviteToken);
  useEffect(() => {
    if (isAsked) serve();
  }, [isAsked]);
}
