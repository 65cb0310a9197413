import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useHasStakes } from '@/services/staking/stakingHooks';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

/** In US dollars. Strangers send tokens that are worth nothing. */
const WORTH_MOVING = 1;

/**
 * Tron's tokens can pay for themselves. On Tezos and the XRP Ledger, the reserve that stays at the address pays fees; that of
 * Polkadot and Kusama doesn't.
 */
const NEVER_STRANDED: readonly CoinType[] = [CoinType.TRX, CoinType.XTZ, CoinType.XRP];

/**
 * Whether something else at the address needs the network's own coin for its fee, so that it couldn't leave once all of that is
 * sent.
 */
export function useIsRestStranded(coinType: CoinType, address: string): boolean {
  const tokens = useCurrentWalletsByFilter({
    sameNetworkCoinType: coinType,
    isMainCoin: false,
    filterAddresses: [address],
  });
  const hasStakes = useHasStakes(coinType, address);
  if (isToken(coinType) || NEVER_STRANDED.includes(coinType)) return false;
  const worths = tokens.flatMap(({ addresses, usdRate }) =>
    addresses.map(({ balance }) => readDecimal(balance)?.times(usdRate || 0) ?? 0),
  );
  return hasStakes || BigNumber.sum(0, ...worths).gte(WORTH_MOVING);
}
