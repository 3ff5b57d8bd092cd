/** Names one press for good, so that the back end knows its repeats. Nobody has to guess it. */
export const newKey = () =>
  [Date.now(), Math.random(), Math.random()].map((part) => part.toString(36).slice(-11)).join('-');
