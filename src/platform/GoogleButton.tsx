import { GoogleSigninButton } from '@react-native-google-signin/google-signin';
import { StyleSheet } from 'react-native';

type Props = { disabled: boolean; onPress: () => void };

/** The button in the form that Google asks for. */
export const GoogleButton = (props: Props) => (
  <GoogleSigninButton
    {...props}
    size={GoogleSigninButton.Size.Wide}
    color={GoogleSigninButton.Color.Dark}
    style={styles.button}
  />
);

// Its own width is more than a small phone's form has.
const styles = StyleSheet.create({ button: { width: '100%', maxWidth: 312, flexShrink: 1 } });
