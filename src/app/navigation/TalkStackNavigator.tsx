import { useEffect } from 'react';
import { TalkScreen } from '../../messaging/talk/TalkScreen';
import { createStack } from '../../ui/navigation/createStack';
import type { TalkRoutes } from '../../ui/navigation/routes';
import * as Screens from './talkScreens';

const Stack = createStack<TalkRoutes>();

/** Every screen draws its own header. */
export function TalkStackNavigator() {
  // Whoever opens the hub is on the way to a conversation.
  useEffect(() => {
    Screens.AllContacts.preload();
    Screens.Conversation.preload();
  }, []);
  return (
    <Stack.Navigator initialRouteName="TalkHub" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="TalkHub" component={TalkScreen} />
      <Stack.Screen name="AllContacts" component={Screens.AllContacts} />
      <Stack.Screen name="ContactList" component={Screens.ContactList} />
      <Stack.Screen name="Conversation" component={Screens.Conversation} />
      <Stack.Screen name="GroupList" component={Screens.GroupList} />
      <Stack.Screen name="GroupChat" component={Screens.GroupChat} />
      <Stack.Screen name="CreateGroup" component={Screens.CreateGroup} />
      <Stack.Screen name="QrContactScanner" component={Screens.QrContactScanner} />
    </Stack.Navigator>
  );
}
