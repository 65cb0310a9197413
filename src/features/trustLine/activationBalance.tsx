import { type RefObject, useState } from 'react';
import { AddressValidator } from '@/chains/addressValidator';
import { RippleApiAdapter } from '@/chains/ripple/rippleApiAdapter';
import { isRlusd } from '@/chains/ripple/xrplUtils';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { TokenUtils } from '@/services/coins/tokenUtils';
import { insist } from '@/services/http/unanswered';
import { Alert, type AlertController, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingDisplayingEffect } from '@/ui/loading/useRootLoadingView';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { BigNumber } from '@/utils/decimal';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';

export const fetchXrplActivationRequirement = (coinType: CoinType, address: string) =>
  new RippleApiAdapter(getMainCoin(coinType)).getSenderActivationRequirement(address, coinType);

/** Whether an address has the XRP that the ledger reserves for a token. If not, shows an alert. */
export function useXrplCheckSenderActivationBalanceUseCase(coinType: CoinType) {
  const { t } = useTranslation();
  const alertControllerRef = useAlertControllerRef();
  const [alertMessage, setAlertMessage] = useState('');
  const [isVerifying, setIsVerifying] = useState(false);
  useRootLoadingDisplayingEffect(isVerifying);

  const refuse = (message: string): false => {
    setAlertMessage(message);
    alertControllerRef.current?.showAlert();
    return false;
  };

  const verifyActivationBalance = async (address: string): Promise<boolean> => {
    if (!isRlusd(coinType) || !AddressValidator.validate(coinType, address)) return true;
    setIsVerifying(true);
    try {
      const { sufficient, targetBalance } = await timeout(
        insist(() => fetchXrplActivationRequirement(coinType, address)),
        LONGEST_COVER_MS,
      );
      if (sufficient) return true;
      const amount = stringToLocalForDisplay(targetBalance.toFixed(6, BigNumber.ROUND_CEIL));
      const symbol = TokenUtils.getSymbolByCoinType(coinType);
      return refuse(t('xrpl_insufficientActivationBalance_modal_des', { amount, symbol }));
    } catch (error) {
      console.warn('useXrplCheckSenderActivationBalanceUseCase >>> fetch failed', error);
      return refuse(t('tx_des_networkSilent'));
    } finally {
      setIsVerifying(false);
    }
  };

  return { alertControllerRef, alertMessage, isVerifying, verifyActivationBalance };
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
