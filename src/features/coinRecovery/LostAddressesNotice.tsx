import type { CoinType } from '@/coins/coinType.table';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import { callAddCoins } from './addCoins';

/** Adding the coin again derives its addresses, with the card where it is needed. */
export function LostAddressesNotice({ coinType }: { coinType: CoinType }) {
  const { t } = useTranslation();
  return (
    <WarningCard
      text={t('receive_des_lostAddresses')}
      actionText={t('receive_btn_restoreAddresses')}
      onPress={() => void callAddCoins([coinType])}
    />
  );
}
