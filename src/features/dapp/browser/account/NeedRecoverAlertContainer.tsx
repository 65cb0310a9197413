/*
 * Asks the user whether to add the coin of a chain that isn't active in the wallet. Accepting
 * closes the alert and then adds the main coin, while declining closes it and cancels. Success has
 * no callback, so the caller has to notice the new account by itself.
 */
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { runAfterInteractions } from '@/utils/interactions';

interface Props {
  mainCoinType: CoinType;
  isAlertVisible: boolean;
  dismissAlert: () => void;
  /** Called if the user declines or the coin couldn't be added. */
  onCanceled: () => void;
}

/** Offers to add the coin of a chain that a page wants to use. */
export function NeedRecoverAlertContainer({ mainCoinType, isAlertVisible, dismissAlert, onCanceled }: Props) {
  const { t } = useTranslation();
  const chainName = CoinUtils.getMainCoinNameByCoinType(mainCoinType);
  return (
    <Alert
      isVisible={isAlertVisible}
      title={t('cmm_notActivate')}
      message={t('cmm_activateToUseService', { chainName })}
      rightButtonText={t('btn_reveal')}
      onRightButtonClicked={() => {
        // The alert is closed first, and the adding is put off until interactions have ended.
        dismissAlert();
        runAfterInteractions(async () => {
          // A falsy result is treated like a refusal, so a caller that is waiting gets an end in
          // both cases.
          if (!(await callAddCoins([getMainCoin(mainCoinType)]))) onCanceled();
        });
      }}
      leftButtonText={t('cmm_cancel')}
      onLeftButtonClicked={() => {
        dismissAlert();
        onCanceled();
      }}
    />
  );
}
