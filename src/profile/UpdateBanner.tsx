/** Offers newer versions of the app. The app doesn't update itself yet. */
export function UpdateBanner() {
  return null;
}
