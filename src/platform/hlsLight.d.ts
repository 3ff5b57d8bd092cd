/** The smaller build has the same types; the package lists them for the whole one alone. */
declare module 'hls.js/light' {
  export { default } from 'hls.js';
}
