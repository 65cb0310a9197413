const LONGEST_ID = 12;

/**
 * The name comes from an untrusted source and could be that of another NFT, so the ID from the signed call is added.
 * Long IDs are shortened in the middle.
 */
export function toPieceName(name: string | undefined, tokenId: string): string {
  const id = tokenId.length > LONGEST_ID ? `${tokenId.slice(0, 6)}…${tokenId.slice(-6)}` : tokenId;
  if (name?.endsWith(` #${id}`)) return name;
  return `${name && !name.startsWith('#') ? name : 'NFT'} #${id}`;
}
