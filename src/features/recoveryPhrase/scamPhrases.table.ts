/**
 * Recovery phrases that scammers give away: they can take whatever is paid to these wallets. Identified by
 * the first characters of their digests. The remote configuration contains more.
 */
export const SCAM_DIGEST_PREFIXES: readonly string[] = [
  '1596f02060',
  'eb2f08d61e',
  '31ce065761',
  '208754c3d5',
];
