import { NavigationBar } from 'expo-navigation-bar';

/** The app's own colours show behind the system's buttons, which have to stand out from them. */
export const colourSystemBar = (isOnDark: boolean) =>
  NavigationBar.setStyle(isOnDark ? 'light' : 'dark');
