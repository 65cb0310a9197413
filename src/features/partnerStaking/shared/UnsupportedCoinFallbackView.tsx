/*
 * Shows an alert in place of a staking page for a coin type that has none. `isVisible` is
 * constant, so the button can't hide the alert: `onPressBack` has to leave the page.
 */
import type { CoinType } from '@/coins/coinType.table';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';

interface Props {
  coinType: CoinType;
  onPressBack: () => void;
}

export function UnsupportedCoinFallbackView({ coinType, onPressBack }: Props) {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      <Alert
        isVisible
        message={`Unsupported coin type for staking: ${coinType}`}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={onPressBack}
      />
    </BackgroundSafeAreaView>
  );
}
