import { Image } from 'react-native';
import { useTheme } from '../../ui/theme';

export const LOGO_SIZE = 132;

export function Logo() {
  const { theme } = useTheme();
  const size = { width: LOGO_SIZE, height: LOGO_SIZE };
  return <Image source={theme.assets.logos.login} style={size} alt="Vaylo" />;
}
