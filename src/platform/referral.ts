/** The code of whoever brought this person here; a phone's app store hands none over. */
export const referralCode = (): string | null => null;
