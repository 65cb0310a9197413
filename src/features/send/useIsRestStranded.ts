import type { Wallet } from '@/chains/wallet/wallet';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { useHasStakes } from '@/services/staking/stakingHooks';
import { useCurrentWalletsByFilter } from '@/services/wallets/walletHooks';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';

/** In US dollars. Strangers send tokens that are worth nothing. */
const WORTH_MOVING = 1;

/**
 * Whether something else at the address needs the network's own coin for its fee, so that it couldn't leave once all of that is
 * sent. Tron's tokens can pay for themselves. Networks that keep a reserve at the address are left out: that of the XRP Ledger
 * pays fees, but those of Polkadot and Kusama don't.
 */
export function useIsRestStranded(coinType: CoinType, address: string, wallet: Wallet | undefined): boolean {
  const tokens = useCurrentWalletsByFilter({
    sameNetworkCoinType: coinType,
    isMainCoin: false,
    filterAddresses: [address],
  });
  const hasStakes = useHasStakes(coinType, address);
  if (isToken(coinType) || coinType === CoinType.TRX || !wallet?.canCoinBalanceBeZero()) return false;
  const worths = tokens.flatMap(({ addresses, usdRate }) =>
    addresses.map(({ balance }) => readDecimal(balance)?.times(usdRate || 0) ?? 0),
  );
  return hasStakes || BigNumber.sum(0, ...worths).gte(WORTH_MOVING);
}
