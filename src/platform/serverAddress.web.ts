/** The browser app comes from the back end itself, unless a development build names another one. */
export const serverAddress = process.env.EXPO_PUBLIC_VAYLO_URL || window.location.origin;
