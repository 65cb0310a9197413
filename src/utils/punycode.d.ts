declare module 'punycode.js' {
  /** Each label that has other letters than ASCII becomes "xn--…"; the others stay. */
  export function toASCII(host: string): string;
}
