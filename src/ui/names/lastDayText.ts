import type { DeprecateCoin } from '@/coins/deprecated.table';
import { getDeprecatedDate } from '@/coins/deprecation';
import { toShortDateText } from '@/ui/i18n/dateText';
import { i18n } from '@/ui/i18n/i18n';

/** Until when a deprecated coin can be used. */
export const toLastDayText = (coin: DeprecateCoin | undefined): string =>
  coin?.networkClosesOn
    ? i18n.t('walletManagement_des_networkCloses', { date: toShortDateText(coin.networkClosesOn) })
    : i18n.t('walletManagement_des_stopSupportSoon', { date: getDeprecatedDate(coin, 'YYYY/MM/DD') });
