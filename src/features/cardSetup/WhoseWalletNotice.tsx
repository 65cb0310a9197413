import { useIsRepair } from '@/state/setup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';

/** For pages that open the wallet on a card, which may come from a stranger. In a repair, this phone has that wallet already. */
export function WhoseWalletNotice() {
  const { t } = useTranslation();
  return useIsRepair() ? null : <WarningCard text={t('card_des_whoseWallet')} />;
}
