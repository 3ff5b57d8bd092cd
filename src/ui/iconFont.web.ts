/** The browser's own loader: the phone's would be a tenth of the script before the sign-in form. */
export async function loadIconFont() {
  const face = new FontFace('vaylo-icons', `url(${require('../built/icons/icons.woff2')})`);
  document.fonts.add(face);
  await face.load().catch((error: unknown) => console.warn('Failed to load the icon font:', error));
}
