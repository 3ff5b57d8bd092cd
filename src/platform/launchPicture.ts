import { hide, preventAutoHideAsync } from 'expo-splash-screen';

/** The system takes its launch picture away at the first drawing, which may be an empty one. */
export const keepLaunchPicture = () => void preventAutoHideAsync().catch(() => {});

export const endLaunchPicture = () => hide();
