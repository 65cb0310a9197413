/*
 * Fetches the balances that a transaction touches and judges whether they cover its amounts and
 * its fee. An effect asks once for each coin as it becomes known, the answers fill a map, and a
 * memo derives the check and its message from that map. As long as something is lacking or
 * unknown, the coins are asked for again.
 */
import { useEffect, useMemo, useRef } from 'react';
import { type AssetChange, TokenType } from '@/chains/wallet/assetChange';
import type { TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getFeeCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { LoadingStatus } from '@/state/wallet';
import { useRetryInSight } from '@/ui/hooks/useRepeatedAnswer';
import { i18n } from '@/ui/i18n/i18n';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { cutTooLongDecimal } from '@/utils/amounts';
import { checkFunds } from './funds';
import { useWalletInfoMapUseCase } from './useWalletInfoMapUseCase';

interface Payment {
  coinType: CoinType;
  wallet: Wallet;
  fromAddress: string;
  assetChanges: readonly AssetChange[];
  /** The changes that follow from the request, not the simulation. Only these can block the confirmation. */
  certainChanges: readonly AssetChange[];
  fee?: TxFee;
  /** False if the request is only signed and not sent. */
  isPaid: boolean;
  shouldCheckBalance: boolean;
}

/** The sender's balances of all coins involved, and whether they are sufficient. */
export function useFundsCheck(payment: Payment) {
  const { coinType, wallet, fromAddress, assetChanges, certainChanges, fee, isPaid, shouldCheckBalance } =
    payment;
  const feeCoinType = getFeeCoinType(coinType);
  const { data: walletInfoMap, fetch } = useWalletInfoMapUseCase(wallet);
  // Coins asked for so far. It is a ref, so that adding to it causes no new render.
  const asked = useRef(new Set<CoinType>());

  useEffect(() => {
    if (!isPaid) return;
    const changed = assetChanges.filter(change => change.tokenType === TokenType.Coin);
    // A coin may be listed twice here, for example when it pays its own fee; fetch removes
    // duplicates.
    const missing = [feeCoinType, coinType, ...changed.map(change => change.coinType)].filter(
      needed => !asked.current.has(needed),
    );
    // Noted before the answers arrive, so that a rerun of the effect in the meantime doesn't ask
    // twice.
    for (const needed of missing) asked.current.add(needed);
    if (missing.length) void fetch(fromAddress, missing);
  }, [isPaid, assetChanges, feeCoinType, coinType, fromAddress, fetch]);

  const funds = useMemo(() => {
    // Without the balance check, no amount can be insufficient, but the fee is still compared.
    const changes = shouldCheckBalance ? certainChanges : [];
    // The wallet may need less than the fee's limit, so its figure replaces the amount for the
    // check. If it gives none, the fee counts as 0.
    const needed = fee && { ...fee, amount: wallet.getNeededFee(fee) ?? '0' };
    const check = checkFunds({ changes, fee: needed, feeCoinType, walletInfoMap });
    const feeErrorKey = check.isSumInsufficient
      ? 'tx_con_feeAndAmountExceedBalance'
      : 'tx_con_feeExceedsBalance';
    // The "0" for an unknown balance never reaches the message, as an unknown balance counts as
    // sufficient.
    const balance = stringToLocalForDisplay(cutTooLongDecimal(walletInfoMap[feeCoinType]?.balance ?? '0'));
    const feeErrorMessage = check.isFeeFundInsufficientForUi
      ? i18n.t(feeErrorKey, { balance, symbol: nameFeeCoin(coinType) })
      : undefined;
    return { ...check, walletInfoMap, feeErrorMessage };
  }, [certainChanges, wallet, fee, coinType, feeCoinType, walletInfoMap, shouldCheckBalance]);

  // What is missing may be on its way: some sites ask for what they have just paid out.
  const isTooLittle = funds.isAmountInsufficientForUi || funds.isFeeFundInsufficientForUi;
  // If the funds are too low, every coin with a finished answer is asked for again, since any of
  // them may have been topped up. Otherwise only those whose balance is still undefined are, which
  // is what a failed fetch leaves.
  const askedAgain = Object.values(walletInfoMap)
    .filter(({ loadingStatus }) => loadingStatus === LoadingStatus.Finished)
    .filter(({ balance }) => isTooLittle || balance === undefined)
    .map(info => info.coinType);
  useRetryInSight(askedAgain.length, () => fetch(fromAddress, askedAgain));
  return funds;
}
