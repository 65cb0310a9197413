/*
 * Decides whether an address may go on to set a trust line, judged by its XRP balance. The check
 * returns a boolean and, when it refuses, also stores a message and opens the alert through a ref.
 * The page must therefore render the alert container with the ref and message from the same hook
 * call; otherwise a refusal stays invisible.
 */
import { type RefObject, useState } from 'react';
import { AddressValidator } from '@/chains/addressValidator';
import { RippleApiAdapter } from '@/chains/ripple/rippleApiAdapter';
import { getXrplTokenSymbol, isRlusd } from '@/chains/ripple/xrplUtils';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { insist } from '@/services/http/unanswered';
import { Alert, type AlertController, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { BigNumber } from '@/utils/decimal';
import { AbortedError } from '@/utils/polling';

/**
 * The adapter is built for the main coin, while the token itself is passed along as the coin whose
 * requirement is asked for.
 */
export const fetchXrplActivationRequirement = (coinType: CoinType, address: string) =>
  new RippleApiAdapter(getMainCoin(coinType)).getSenderActivationRequirement(address, coinType);

/** Whether an address has the XRP that the ledger reserves for a token. If not, shows an alert. */
export function useXrplCheckSenderActivationBalanceUseCase(coinType: CoinType) {
  const { t } = useTranslation();
  const alertControllerRef = useAlertControllerRef();
  const [alertMessage, setAlertMessage] = useState('');
  const { whileLoading } = useRootLoadingView();

  // The literal return type lets a caller refuse and return in one statement. The message travels
  // through state and the opening through the ref, so the text reaches the alert with the next
  // render.
  const refuse = (message: string): false => {
    setAlertMessage(message);
    alertControllerRef.current?.showAlert();
    return false;
  };

  const verifyActivationBalance = async (address: string): Promise<boolean> => {
    // Other coins and invalid addresses pass without a request; this check doesn't report a
    // malformed address.
    if (!isRlusd(coinType) || !AddressValidator.validate(coinType, address)) return true;
    try {
      const { sufficient, targetBalance } = await whileLoading(
        insist(() => fetchXrplActivationRequirement(coinType, address)),
      );
      if (sufficient) return true;
      // Rounds up to six decimals, the smallest unit of XRP, so the amount shown is never below
      // the requirement. For 10.0000001 it gives 10.000001; rounding to the nearest would give
      // 10.000000, which isn't enough.
      const amount = stringToLocalForDisplay(targetBalance.toFixed(6, BigNumber.ROUND_CEIL));
      const symbol = getXrplTokenSymbol(coinType);
      return refuse(t('xrpl_insufficientActivationBalance_modal_des', { amount, symbol }));
    } catch (error) {
      // An aborted wait counts as a refusal but needs no alert.
      if (error instanceof AbortedError) return false;
      console.warn('useXrplCheckSenderActivationBalanceUseCase >>> fetch failed', error);
      // Without an answer the check refuses, so no trust line is signed on an unknown balance.
      return refuse(t('tx_des_networkSilent'));
    }
  };

  return { alertControllerRef, alertMessage, verifyActivationBalance };
}

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  message: string;
}

export function XrplActivationBalanceRequiredAlertContainer({ alertControllerRef, message }: Props) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      message={message}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => alertControllerRef.current?.dismissAlert()}
    />
  );
}
