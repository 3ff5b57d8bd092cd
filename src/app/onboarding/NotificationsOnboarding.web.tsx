/** Android alone holds messages back to save battery. */
export const NotificationsOnboarding = () => null;
