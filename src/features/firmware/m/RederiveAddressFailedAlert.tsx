/*
 * Lists the coins that failed and offers to skip them or to retry. The caller opens the alert
 * through the controller ref, and both buttons close it before their callback runs.
 */
import type { RefObject } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getCoinConfigRepo } from '@/services/coins/coinConfigRepository';
import { Alert, type AlertController } from '@/ui/alert/Alert';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  alertControllerRef: RefObject<AlertController | undefined>;
  failedCoinTypes: readonly CoinType[];
  onSkip: () => void;
  onRetry: () => void;
}

/** Lists the coins whose keys couldn't be derived again. */
export function RederiveAddressFailedAlert({ alertControllerRef, failedCoinTypes, onSkip, onRetry }: Props) {
  const { t } = useTranslation();
  // Falls back to the coin type if the coin has no config or an empty symbol, so that a failed
  // coin still appears in the message.
  const symbolOf = (coinType: CoinType) => getCoinConfigRepo().getCoin(coinType)?.symbol || coinType;
  // Closes first, so that the dismissal can't hide the alert that a failing retry shows again.
  const dismissThen = (next: () => void) => () => {
    alertControllerRef.current?.dismissAlert();
    next();
  };
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('firmwareUpdate_alert_title_syncWalletDataFailed')}
      message={t('firmwareUpdate_alert_des_syncWalletDataFailed', {
        coinSymbols: toListText(failedCoinTypes.map(symbolOf)),
      })}
      leftButtonText={t('btn_skip')}
      onLeftButtonClicked={dismissThen(onSkip)}
      rightButtonText={t('btn_retry')}
      onRightButtonClicked={dismissThen(onRetry)}
    />
  );
}
