import { Contract, isError, type Provider } from 'ethers';
import { foreignText } from '@/utils/foreignText';
import { isSameText } from '@/utils/texts';
import type { Piece, TokenDetails } from '../wallet/apiAdapter';

const ABI = [
  'function supportsInterface(bytes4 interfaceId) view returns (bool)',
  'function name() view returns (string)',
  'function symbol() view returns (string)',
  'function ownerOf(uint256 tokenId) view returns (address)',
  'function balanceOf(address owner, uint256 id) view returns (uint256)',
];

/** The interface IDs of ERC-721 and ERC-1155, as ERC-165 has them. */
const STANDARDS = [
  ['ERC721', '0x80ac58cd'],
  ['ERC1155', '0xd9b67a26'],
] as const;

/**
 * What a collection of NFTs says of itself. Its pictures are left where they are: their addresses are a stranger's
 * choice, and fetching one would tell that stranger who looks.
 */
export async function findCollection(address: string, provider: Provider): Promise<TokenDetails | undefined> {
  const contract = new Contract(address, ABI, provider);
  const ask = <T>(name: string, ...args: unknown[]): Promise<T | undefined> =>
    contract
      .getFunction(name)(...args)
      .catch(() => undefined);
  const [isErc721, isErc1155, name, symbol] = await Promise.all([
    ask<boolean>('supportsInterface', STANDARDS[0][1]),
    ask<boolean>('supportsInterface', STANDARDS[1][1]),
    ask<string>('name'),
    ask<string>('symbol'),
  ]);
  const standard = (isErc721 && 'ERC721') || (isErc1155 && 'ERC1155') || undefined;
  const read = (text?: string) => text && foreignText(String(text), 40);
  return standard && { standard, name: read(name), symbol: read(symbol) };
}

/**
 * Coins and collections share `transferFrom(address,address,uint256)`: who calls a coin a collection, and an amount the
 * number of a piece, would have people send that amount. Only a collection knows an owner of the piece.
 */
export async function ownsPiece(
  { contractAddress, standard, tokenId, owner, amount }: Piece,
  provider: Provider,
): Promise<boolean> {
  const contract = new Contract(contractAddress, ABI, provider);
  try {
    if (standard === 'ERC721')
      return isSameText(String(await contract.getFunction('ownerOf')(tokenId)), owner);
    return BigInt(await contract.getFunction('balanceOf')(owner, tokenId)) >= BigInt(amount);
  } catch (error) {
    // The contract has answered: it knows no such piece, or no such question.
    if (isError(error, 'CALL_EXCEPTION') || isError(error, 'BAD_DATA')) return false;
    throw error;
  }
}
