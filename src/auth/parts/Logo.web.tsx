import type { CSSProperties } from 'react';
import { useTheme } from '../../ui/theme';

export const LOGO_SIZE = 132;

/** Draws the logo that the page brings (`public/index.html`): it is there at once. */
export function Logo() {
  const { theme } = useTheme();
  const ink = { '--ink': `url(#ink-${theme.assets.meta.name})` } as CSSProperties;
  return (
    <svg role="img" aria-label="Vaylo" width={LOGO_SIZE} height={LOGO_SIZE} style={ink}>
      <use href="#logo" />
    </svg>
  );
}
