/** NFTs on the local node. The backend reads its data from there. */
import { picture } from '../picture';
import { EDITIONS_CODE, PIECES_CODE } from './collectiblesCode';
import type { EvmNode } from './evmNode';
import { word } from './words';

/**
 * Two fixed collections are the source for both halves of this code: minting writes them to the
 * node, and listing asks the node who holds each piece now. Minting has to run first, since the
 * reads need the contracts' code in place. Names, films and floor prices come from the table
 * alone, while the quantities listed come from the chain, so a piece that is sent away drops out
 * of the list.
 */
const OWNER = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const COLOURS = ['#3b4cca', '#a8327a', '#0f766e', '#b45309'];

interface Collection {
  contractAddress: string;
  name: string;
  tokenType: 'ERC721' | 'ERC1155';
  floorPrice: number | null;
  /** How many of each piece are made. */
  pieces: { tokenId: string; name: string; quantity: number; film?: string }[];
}

/**
 * Token IDs are kept as decimal text, because a number is exact only up to 2^53 - 1. Pass larger
 * ones as a string.
 */
const piece = (name: string, tokenId: number | string, quantity = 1) => ({
  name,
  tokenId: String(tokenId),
  quantity,
});

const COLLECTIONS: Collection[] = [
  {
    contractAddress: '0x1111111111111111111111111111111111110721',
    name: 'Quiet Mountains',
    tokenType: 'ERC721',
    floorPrice: 0.42,
    pieces: [
      piece('Matterhorn at dawn', 1),
      { ...piece('Eiger in fog', 2), film: 'https://opensea.example/eiger.mp4' },
      // Larger than any number of a program.
      piece('Fuji in snow', '115792089237316195423570985008687907853269984665640564039457584007913129639935'),
    ],
  },
  {
    contractAddress: '0x1111111111111111111111111111111111111155',
    name: '',
    tokenType: 'ERC1155',
    floorPrice: null,
    pieces: [piece('Ticket to the harbour concert', 7, 5)],
  },
];

/** A token ID as an argument of a contract call. */
const idWord = (tokenId: string) => word(BigInt(tokenId));

/** The pieces of a collection in one transaction. */
export async function mintCollectibles(node: EvmNode): Promise<void> {
  for (const { contractAddress, tokenType, pieces } of COLLECTIONS) {
    const isSingle = tokenType === 'ERC721';
    // The code must be in place before the calls below reach this address.
    await node.call('anvil_setCode', contractAddress, isSingle ? PIECES_CODE : EDITIONS_CODE);
    // An ERC-721 mint carries no quantity, so those pieces must keep the default of 1. For
    // ERC-1155 it is the last word: 5 for the concert ticket.
    const calls = pieces.map(({ tokenId, quantity }) =>
      isSingle
        ? `0x40c10f19${word(OWNER)}${idWord(tokenId)}`
        : `0x156e29f6${word(OWNER)}${idWord(tokenId)}${word(quantity)}`,
    );
    await node.sendTogether(contractAddress, calls);
  }
}

async function countOf(
  node: EvmNode,
  { contractAddress, tokenType }: Collection,
  tokenId: string,
  address: string,
): Promise<number> {
  if (tokenType === 'ERC1155')
    return Number(await node.read(contractAddress, `0x00fdd58e${word(address)}${idWord(tokenId)}`));
  const owner = await node.read(contractAddress, `0x6352211e${idWord(tokenId)}`);
  // The answer is `0x` and a padded word, so only its end is compared. A single piece counts as 1
  // or 0.
  return owner.endsWith(word(address)) ? 1 : 0;
}

/** The NFTs that an address owns now. */
export async function getCollectibles(node: EvmNode, address: string) {
  const collections = await Promise.all(
    COLLECTIONS.map(async collection => {
      const { contractAddress, name, tokenType, floorPrice, pieces } = collection;
      // One failed read rejects the whole list. The counts keep the order of `pieces`, which the
      // lookup by index below relies on.
      const counts = await Promise.all(
        pieces.map(({ tokenId }) => countOf(node, collection, tokenId, address)),
      );
      const nfts = pieces
        .map((owned, index) => ({ ...owned, quantity: counts[index] ?? 0 }))
        .filter(({ quantity }) => quantity > 0)
        .map((owned, index) => {
          // Here `index` counts only the pieces still owned. With all three mountains, Fuji has
          // index 2 and the third colour; once Matterhorn is gone, it has index 1, the second
          // colour and a time one second earlier.
          const still = picture(owned.name, COLOURS[index % COLOURS.length] ?? '');
          return {
            ...owned,
            tokenType,
            description: `${owned.name}, as somebody saw it.`,
            imageUrl: owned.film ?? still,
            thumbnailUrl: owned.film ? still : '',
            contentType: owned.film ? 'video/mp4' : 'image/svg+xml',
            acquiredAt: String(1_700_000_000 + index),
            urls: [{ source: 'opensea', url: `https://opensea.example/${contractAddress}/${owned.tokenId}` }],
          };
        });
      const quantity = nfts.reduce((sum, owned) => sum + owned.quantity, 0);
      return { contractAddress, name, imageUrl: '', quantity, floorPrice, nfts };
    }),
  );
  return collections.filter(({ nfts }) => nfts.length);
}

export const findCollectible = (contractAddress: string, tokenId: string) => {
  // Only the argument is lowercased, so addresses in the table must be in lower case.
  const collection = COLLECTIONS.find(known => known.contractAddress === contractAddress.toLowerCase());
  const found = collection?.pieces.find(known => known.tokenId === tokenId);
  // Undefined if either is unknown. The quantity is the number made, not what anybody owns.
  return collection && found && { ...found, tokenType: collection.tokenType, collection: collection.name };
};
