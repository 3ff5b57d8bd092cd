/** The browser app comes from the back end itself, unless a development build names another one. */
export const serverAddress = process.env.EXPO_PUBLIC_VAYLO_URL || window.location.origin;

/** Another origin is asked first whether it takes them, and an unprepared one refuses the request. */
export const takesOwnHeaders = new URL(serverAddress).origin === window.location.origin;
