import { GoogleSigninButton } from '@react-native-google-signin/google-signin';

type Props = { disabled: boolean; onPress: () => void };

/** The button in the form that Google asks for. */
export const GoogleButton = (props: Props) => (
  <GoogleSigninButton
    {...props}
    size={GoogleSigninButton.Size.Wide}
    color={GoogleSigninButton.Color.Dark}
  />
);
