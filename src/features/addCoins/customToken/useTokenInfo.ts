import { validTokenAddressFormat } from '@/chains/addressValidator';
import { getTokenInfoNetwork } from '@/coins/backendSymbols';
import { getTokenType, isCustomEvm, isEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getCustomEvmTokenInfo, getSingleTokenInfo } from '@/services/backend/tokenInfo';
import { foreignText } from '@/utils/foreignText';
import { useAnswer } from '@/utils/hooks/useTask';
import type { TokenInfo } from '../addCoinsRef';

/** A token that was found, with the coin type under which it was looked for. */
export interface FoundToken extends TokenInfo {
  coinType: CoinType;
}

/** Letters of either case name the same EVM contract. */
export const toTokenCoinType = (network: CoinType, address: string): CoinType =>
  getTokenType(network, isEvmCoinType(network) ? address.toLowerCase() : address);

/** A contract counts its decimals in one byte. Taken wrongly, they would multiply every amount. */
function readDecimals(decimals: string): number {
  const count = Number(decimals);
  if (!/^\d{1,3}$/.test(decimals) || count > 255) throw new Error(`A token with decimals=${decimals}`);
  return count;
}

export async function findToken(network: CoinType, address: string): Promise<FoundToken> {
  const info = isCustomEvm(network)
    ? await getCustomEvmTokenInfo({ coinType: network, address })
    : await getSingleTokenInfo({ network: getTokenInfoNetwork(network), address });
  return {
    coinType: toTokenCoinType(network, address),
    tokenName: foreignText(info.tokenName),
    symbol: foreignText(info.symbol, 20),
    decimals: readDecimals(info.decimals),
  };
}

/** What stands at an address. It never answers for another address or network than the one that is asked for now. */
export function useTokenInfo(network: CoinType, address: string) {
  const isAddress = validTokenAddressFormat(network, address);
  const task = useAnswer(() => (isAddress ? findToken(network, address) : undefined), [network, address]);
  return { ...task, isAddress };
}
