/** Converts coins and addresses to the coin backend's format. */
import { getApiCoinSymbol, getCurrencyType } from '@/coins/backendSymbols';
import { isSolanaToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenId } from '@/coins/tokenId';
import { getChainAccess } from '@/services/nodes/chainAccess';
import type { Asset } from './walletQueries';

/** The balance and history of a Solana token belong to its token account, not to the owner's address. */
export async function convertAddressesForApi(coinType: CoinType, addresses: string[]): Promise<string[]> {
  if (!isSolanaToken(coinType)) return addresses;
  const { convertSolAddressToTokenAddress: convert } = getChainAccess();
  return convert ? Promise.all(addresses.map(address => convert(coinType, address))) : addresses;
}

export const mapAsset = (coinType: CoinType): Asset => ({
  cryptoCurrency: getApiCoinSymbol(coinType),
  tokenId: getTokenId(coinType),
  currencyType: getCurrencyType(coinType),
});

/** False for coins of another release. A request that named one would fail for all others, too. */
export function isKnownToBackend(coinType: CoinType): boolean {
  try {
    return !!mapAsset(coinType);
  } catch {
    return false;
  }
}

export const mapAssetWithAddresses = async (coinType: CoinType, addresses: string[]): Promise<Asset> => ({
  ...mapAsset(coinType),
  addresses: await convertAddressesForApi(coinType, addresses),
});
