import { useEffect } from 'react';
import { useAuth } from '../../auth/AuthProvider';
import { IncomingCallHandler } from '../../calls/IncomingCallHandler';
import { lostPick } from '../../platform/picker';
import { NotificationsApi } from '../../profile/NotificationsApi';
import { createStack } from '../../ui/navigation/createStack';
import type { MainRoutes } from '../../ui/navigation/routes';
import { UnreadSourceContext } from '../../ui/topBar';
import { Reminders } from '../reminders/Reminders';
import { AppTabs } from './AppTabs';
import * as Screens from './mainScreens';

const Stack = createStack<MainRoutes>();

const MODAL = { presentation: 'modal' } as const;
/** Closes only through its own controls or the back action, never by a swipe. */
const FIXED_MODAL = { presentation: 'modal', gestureEnabled: false } as const;

async function returnLostPick() {
  const lost = await lostPick();
  if (lost) (await import('../../messaging/returnLostPick')).returnLostPick(lost);
}

/** What a signed-in person sees: the tabs, and the full-screen routes above them. */
export function MainApp() {
  const { token } = useAuth();
  useEffect(() => void returnLostPick().catch(() => {}), []);
  return (
    <UnreadSourceContext value={NotificationsApi.unreadCount}>
      <Stack.Navigator initialRouteName="MainTabs" screenOptions={{ headerShown: false }}>
        <Stack.Screen name="MainTabs" component={AppTabs} />
        <Stack.Screen name="CreateReal" component={Screens.CreateReal} options={MODAL} />
        <Stack.Screen name="CreateMultiReal" component={Screens.CreateMultiReal} options={MODAL} />
        <Stack.Screen name="BuyVayCoin" component={Screens.BuyVayCoin} />
        <Stack.Screen name="StoreProductDetail" component={Screens.StoreProductDetail} />
        <Stack.Screen name="Subscription" component={Screens.Subscription} />
        <Stack.Screen
          name="PayPalPayment"
          component={Screens.PayPalPayment}
          options={FIXED_MODAL}
        />
        <Stack.Screen
          name="SubscriptionPayment"
          component={Screens.SubscriptionPayment}
          options={FIXED_MODAL}
        />
        <Stack.Screen name="PurchaseHistory" component={Screens.PurchaseHistory} />
        <Stack.Screen name="GroupModeration" component={Screens.GroupModeration} />
        <Stack.Screen name="VideoCall" component={Screens.VideoCall} options={FIXED_MODAL} />
        <Stack.Screen name="AudioCall" component={Screens.AudioCall} options={FIXED_MODAL} />
        <Stack.Screen
          name="IncomingCall"
          component={Screens.IncomingCall}
          // Each call rings on a screen of its own, and only once.
          getId={({ params }) => params.callData.call_room}
          options={FIXED_MODAL}
        />
        <Stack.Screen name="MeetingRoom" component={Screens.MeetingRoom} options={FIXED_MODAL} />
        <Stack.Screen name="Notifications" component={Screens.Notifications} />
        <Stack.Screen name="NotificationPrefs" component={Screens.NotificationPrefs} />
        <Stack.Screen name="AddDevice" component={Screens.AddDevice} />
        <Stack.Screen name="LiveStream" component={Screens.LiveStream} options={FIXED_MODAL} />
        <Stack.Screen name="GoLive" component={Screens.GoLive} options={FIXED_MODAL} />
        <Stack.Screen name="VayLive" component={Screens.VayLive} />
        <Stack.Screen name="Events" component={Screens.Events} />
        <Stack.Screen name="EventTicketPayment" component={Screens.EventTicketPayment} />
        <Stack.Screen name="Wallet" component={Screens.Wallet} />
        <Stack.Screen name="EshopMarketplace" component={Screens.EshopMarketplace} />
        <Stack.Screen name="ProDirectory" component={Screens.ProDirectory} />
        <Stack.Screen name="VayAiStudio" component={Screens.VayAiStudio} />
        <Stack.Screen name="OnsiteAssistant" component={Screens.OnsiteAssistant} />
        <Stack.Screen name="ZiruruViv" component={Screens.ZiruruViv} />
        <Stack.Screen name="EshopStorePublic" component={Screens.EshopStorePublic} />
        <Stack.Screen name="ProLandingPublic" component={Screens.ProLandingPublic} />
        <Stack.Screen name="ProLandingBuilder" component={Screens.ProLandingBuilder} />
        <Stack.Screen name="MerchantStore" component={Screens.MerchantStore} />
        <Stack.Screen name="UserProfile" component={Screens.UserProfile} />
        <Stack.Screen
          name="QrContactScanner"
          component={Screens.QrContactScanner}
          options={MODAL}
        />
      </Stack.Navigator>
      <IncomingCallHandler />
      <Reminders key={token} />
    </UnreadSourceContext>
  );
}
