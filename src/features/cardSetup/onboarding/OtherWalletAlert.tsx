import { useState } from 'react';
import { Alert } from '@/ui/alert/Alert';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CardHoldsOtherWalletError } from './onboardCardService';

/**
 * Shown if a card has a different wallet than the one stored for it on this phone. `tell` shows such an error
 * and returns whether it was one.
 */
export function useOtherWalletAlert(onReplaced: () => void) {
  const { t } = useTranslation();
  const [found, setFound] = useState<CardHoldsOtherWalletError>();
  const [failure, setFailure] = useState<Error>();
  const close = () => setFound(undefined);
  const replace = async () => {
    close();
    try {
      await found?.replaceWallets();
    } catch (error) {
      console.log('OtherWalletAlert >>> error: ', error);
      setFailure(new Error(t('cardSetting_error_notStored')));
      return;
    }
    onReplaced();
  };
  return {
    tell(error: unknown): boolean {
      if (!(error instanceof CardHoldsOtherWalletError)) return false;
      setFound(error);
      return true;
    },
    alert: (
      <>
        <Alert
          isVisible={!!found}
          title={t('otherWallet_title')}
          message={t('otherWallet_des', { cardId: found?.cardId })}
          leftButtonText={t('btn_cancel')}
          onLeftButtonClicked={close}
          rightButtonText={t('otherWallet_btn')}
          onRightButtonClicked={replace}
        />
        <ErrorAlert error={failure} />
      </>
    ),
  };
}
