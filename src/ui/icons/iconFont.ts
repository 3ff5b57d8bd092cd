/** The phone's build brings the font (see `expo-font` in app.json): it is there before any screen. */
export function loadIconFont() {}
