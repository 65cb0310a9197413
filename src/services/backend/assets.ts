/** Coins and addresses in the words of the coin backend. */
import { getApiCoinSymbol, getCurrencyType } from '@/coins/backendSymbols';
import { isSolanaToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenId } from '@/coins/tokenId';
import { getChainAccess } from '@/services/nodes/chainAccess';
import type { Asset } from './walletQueries';

/** A Solana token has its balance and history at an account of its own. */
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

export const mapAssetWithAddresses = async (coinType: CoinType, addresses: string[]): Promise<Asset> => ({
  ...mapAsset(coinType),
  addresses: await convertAddressesForApi(coinType, addresses),
});
