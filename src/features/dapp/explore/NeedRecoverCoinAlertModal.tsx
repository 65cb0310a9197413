/*
 * Tells the user which coins to add before a service can be used, with visibility owned by the
 * caller and the coin names arriving as one finished string.
 */
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  isVisible: boolean;
  supportedCoinSymbolsString: string;
  setIsVisible: (isVisible: boolean) => void;
}

/** Shown if the wallet has none of the coins that a service supports. */
export function NeedRecoverCoinAlertModal({ isVisible, supportedCoinSymbolsString, setIsVisible }: Props) {
  const { t } = useTranslation();
  // The button and Android's back key share this handler, so both leave the caller's state at
  // false and the alert can be shown again.
  const close = () => setIsVisible(false);
  return (
    <Alert
      isVisible={isVisible}
      title={t('mk_pop_des_plzEnableCoin', { coinSymbol: supportedCoinSymbolsString })}
      message={t('cmm_error_message_haveNotAddToWalletYet', { symbol: supportedCoinSymbolsString })}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={close}
      onAndroidHardwareBackPressed={close}
    />
  );
}
