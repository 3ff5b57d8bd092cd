import { LoginScreen } from '../../auth/login/LoginScreen';
import { loadScreenTexts } from '../../i18n';
import { lazyScreen } from '../../ui/loading/lazyScreen';
import { createStack } from '../../ui/navigation/createStack';
import type { AuthRoutes } from '../../ui/navigation/routes';

const SignupScreen = lazyScreen(() => import('../../auth/signup/SignupScreen'), 'SignupScreen');
const PinEntryScreen = lazyScreen(() => import('../../auth/pin/PinEntryScreen'), 'PinEntryScreen');
const PinCreateScreen = lazyScreen(
  () => import('../../auth/pin/PinCreateScreen'),
  'PinCreateScreen',
);
const VerificationCodeScreen = lazyScreen(
  () => import('../../auth/code/VerificationCodeScreen'),
  'VerificationCodeScreen',
);
const ForgotPasswordScreen = lazyScreen(
  () => import('../../auth/recovery/ForgotPasswordScreen'),
  'ForgotPasswordScreen',
);
const ForgotPinScreen = lazyScreen(
  () => import('../../auth/recovery/ForgotPinScreen'),
  'ForgotPinScreen',
);
const FinalizeProfileScreen = lazyScreen(async () => {
  const [screen] = await Promise.all([
    import('../../auth/completion/FinalizeProfileScreen'),
    loadScreenTexts(),
  ]);
  return screen;
}, 'FinalizeProfileScreen');

const Stack = createStack<AuthRoutes>();

/** What a signed-out person sees. */
export function AuthStack() {
  return (
    <Stack.Navigator initialRouteName="Login" screenOptions={{ headerShown: false }}>
      <Stack.Screen name="Login" component={LoginScreen} />
      <Stack.Screen name="Signup" component={SignupScreen} />
      <Stack.Screen name="PinEntry" component={PinEntryScreen} />
      <Stack.Screen name="PinCreate" component={PinCreateScreen} />
      <Stack.Screen name="VerificationCode" component={VerificationCodeScreen} />
      <Stack.Screen name="ForgotPassword" component={ForgotPasswordScreen} />
      <Stack.Screen name="ForgotPin" component={ForgotPinScreen} />
      <Stack.Screen name="FinalizeProfile" component={FinalizeProfileScreen} />
    </Stack.Navigator>
  );
}
