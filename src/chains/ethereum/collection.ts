import { Contract, type Provider } from 'ethers';
import { foreignText } from '@/utils/foreignText';
import type { TokenDetails } from '../wallet/apiAdapter';

const ABI = [
  'function supportsInterface(bytes4 interfaceId) view returns (bool)',
  'function name() view returns (string)',
  'function symbol() view returns (string)',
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
