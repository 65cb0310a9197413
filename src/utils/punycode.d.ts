declare module 'punycode.js' {
  /** Encodes the labels with non-ASCII characters as "xn--…". */
  export function toASCII(host: string): string;
}
