/** What the scanning service knows of thieves. */

export const PHISHING_HOSTS: readonly string[] = [
  'free-coins.example',
  // Where a browser shows the same site.
  'free-coins.localhost',
  'www.dexter-rewards.example',
];

/** In lower case. */
export const THIEVES: readonly string[] = ['0x000000000000000000000000000000000badbeef'];

export const BAD_TOKENS: Readonly<Record<string, 'Warning' | 'Malicious' | 'Spam'>> = {
  '0x00000000000000000000000000000000badc0111': 'Malicious',
  '0x00000000000000000000000000000000badc0222': 'Spam',
};
