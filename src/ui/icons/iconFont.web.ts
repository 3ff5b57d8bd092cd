import { browserFonts } from '../../built/icons/browserFonts';

/**
 * The browser fetches each part of the font when one of its glyphs is first shown. The phone's way
 * of loading fonts would be a tenth of the script before the sign-in form.
 */
export function loadIconFont() {
  for (const { file, unicodeRange } of browserFonts)
    document.fonts.add(new FontFace('vaylo-icons', `url(${file})`, { unicodeRange }));
}
