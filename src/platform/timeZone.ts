/** The device's zone, as "Europe/Paris". */
export const deviceZone = () => Intl.DateTimeFormat().resolvedOptions().timeZone;
