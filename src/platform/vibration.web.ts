/** A page that nobody has touched may not. */
export const vibrateLikeCall = () => () => {};
