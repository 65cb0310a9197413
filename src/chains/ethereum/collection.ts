import { Contract, type Provider } from 'ethers';
import { isUnanswered } from '@/services/http/unanswered';
import { foreignText } from '@/utils/foreignText';
import { isSameText } from '@/utils/texts';
import type { Piece, TokenDetails } from '../wallet/apiAdapter';
import { isContractError } from './tokenContract';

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
 * Name and standard of an NFT contract. Pictures aren't loaded: the contract chooses their URLs, and each request would give
 * away the IP address of the person who looks.
 */
export async function findCollection(address: string, provider: Provider): Promise<TokenDetails | undefined> {
  const contract = new Contract(address, ABI, provider);
  const ask = <T>(name: string, ...args: unknown[]): Promise<T | undefined> =>
    contract
      .getFunction(name)(...args)
      .catch((error: unknown) => {
        // Without an answer, an NFT would pass for an amount of a token.
        if (isUnanswered(error)) throw error;
        return undefined;
      });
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
 * ERC-20 and ERC-721 share `transferFrom(address,address,uint256)`. A backend that lists a coin as an NFT, with an amount as
 * its ID, would have people send that amount. Only a real NFT contract can name the owner of an ID.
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
    // The contract has reverted: there is no such NFT, or this is no NFT contract.
    if (isContractError(error)) return false;
    throw error;
  }
}
