import { validTokenAddressFormat } from '@/chains/addressValidator';
import { getTokenInfoNetwork } from '@/coins/backendSymbols';
import { getTokenType, isCustomEvm, isEvmCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { TokenInfo } from '@/features/coinRecovery/addCoins';
import { getCustomEvmTokenInfo, getSingleTokenInfo } from '@/services/backend/tokenInfo';
import { isUnanswered } from '@/services/http/unanswered';
import { useAnswer } from '@/ui/hooks/useAnswer';

/** A token with the coin type that was searched for. */
export interface FoundToken extends TokenInfo {
  coinType: CoinType;
}

/** EVM addresses aren't case-sensitive. */
const toTokenCoinType = (network: CoinType, address: string): CoinType =>
  getTokenType(network, isEvmCoinType(network) ? address.toLowerCase() : address);

export async function findToken(network: CoinType, address: string): Promise<FoundToken> {
  const { tokenName, symbol, decimals } = isCustomEvm(network)
    ? await getCustomEvmTokenInfo({ coinType: network, address })
    : await getSingleTokenInfo({ network: getTokenInfoNetwork(network), address });
  return { coinType: toTokenCoinType(network, address), tokenName, symbol, decimals: Number(decimals) };
}

/** Looks up the token at an address: null if there is none. Never returns the result of an earlier address or network. */
export function useTokenInfo(network: CoinType, address: string) {
  const isAddress = validTokenAddressFormat(network, address);
  const task = useAnswer(
    () =>
      isAddress
        ? findToken(network, address).catch(error => {
            if (isUnanswered(error)) throw error;
            return null;
          })
        : undefined,
    [network, address],
  );
  return { ...task, isAddress };
}
