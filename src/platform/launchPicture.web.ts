/** The page draws it by itself, before any script (`public/index.html`). */
export function keepLaunchPicture() {}

export const endLaunchPicture = () => document.getElementById('launch')?.remove();
