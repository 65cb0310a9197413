import { useIsFocused } from '@react-navigation/native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import { useEarnList } from './earnTab';

/** Lists everything that the user has staked, lent or deposited with a partner. */
export function EarnBalanceScreen() {
  const { t } = useTranslation();
  return (
    <ListPage
      titleKey="sk_earnBalance_title"
      {...useEarnList(useIsFocused(), 'balance')}
      empty={
        <EmptyState icon="landmark" title={t('wallet_des_NoEarning')} description={t('earn_balance_empty')} />
      }
    />
  );
}
