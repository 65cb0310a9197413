/*
 * Offers the ways to sort the coins in a sheet, marks the one in use and saves the one that is
 * picked.
 */
import { useSetCoinSortType, useSortedCoinTypes, useSortType } from '@/database/cards/cardHooks';
import { SortType } from '@/database/cards/cardV2';
import { saveChange } from '@/state/saveChange';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SortOptionSheet } from '@/ui/modal/SortOptionSheet';

interface Props {
  visible: boolean;
  onClose: () => void;
}

/** Selects the order of the coins, here and on the wallet page. */
export function CoinSortTypePopupList({ visible, onClose }: Props) {
  const { t } = useTranslation();
  const sortType = useSortType();
  const setSortType = useSetCoinSortType();
  // No stored order and an empty one both count as none. The custom option is then filtered out
  // below, which leaves two of the three, since there would be no order to apply.
  const hasOwnOrder = !!useSortedCoinTypes()?.length;
  const options = [
    { title: t('walletManagement_sort_valueDesc'), value: SortType.PRICE_DESC_SORT },
    { title: t('walletManagement_sort_blockchain'), value: SortType.BLOCKCHAIN_SORT },
    { title: t('walletManagement_sort_custom'), value: SortType.CUSTOM_SORT },
  ];
  return (
    <SortOptionSheet
      title={t('cmm_sortBy')}
      visible={visible}
      onClose={onClose}
      items={options.filter(({ value }) => hasOwnOrder || value !== SortType.CUSTOM_SORT)}
      selectedValue={sortType}
      onSelect={type => saveChange(() => setSortType(type))}
    />
  );
}
