/**
 * Phrases that strangers hand out: who restores one pays in for them. Known by the beginnings of their digests. The
 * list of the remote configuration comes on top.
 */
export const SCAM_DIGEST_PREFIXES: readonly string[] = [
  '1596f02060',
  'eb2f08d61e',
  '31ce065761',
  '208754c3d5',
];
