/*
 * Turns the coins on offer and the chosen network into the data of the filter chips. One memo
 * reduces the coins to their networks, and a second builds the chips from that result.
 */
import { useMemo } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { getNetworkChipCoinType, getNetworkChips } from '@/coins/featureCoins';
import { useCustomEvmCoinTypes } from '@/services/coins/customEvmService';
import { useQDFlowType } from '@/state/currentCard';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { QDFlowType } from '@/utils/cardId';
import type { UiAddCoinItem } from './useUiCoinItems';

export enum ChipType {
  All = 'All',
  Network = 'Network',
  AddCustomNetwork = 'AddCustomNetwork',
}

export interface ChipItem {
  text: string;
  type: ChipType;
  /**
   * Set for network chips only; the other two types don't stand for a single network.
   */
  coinType?: CoinType;
  selected?: boolean;
}

/** The networks with coins to add, then the custom networks and the chip that adds one. */
export function useChipItems(chosen: CoinType | undefined, items: readonly UiAddCoinItem[]): ChipItem[] {
  const { t } = useTranslation();
  const flowType = useQDFlowType();
  const customEvms = useCustomEvmCoinTypes();
  const offered = useMemo(() => {
    // Tokens count for their network, so ETH and USDT on Ethereum lead to one chip. The order
    // comes from getNetworkChips, not from the items.
    const networks = new Set(items.map(({ coinType }) => getNetworkChipCoinType(coinType)));
    return getNetworkChips(flowType)
      .filter(coinType => networks.has(getNetworkChipCoinType(coinType)))
      .join();
  }, [items, flowType]);
  // Joined to a string, because each letter of a search creates new items with the same networks.
  return useMemo(() => {
    const toChip = (coinType: CoinType): ChipItem => ({
      text: CoinUiUtils.getUiChainLabelDefaultCoin(coinType),
      type: ChipType.Network,
      coinType,
      selected: coinType === chosen,
    });
    // QDMFlow gets neither the custom networks nor the chip for adding one.
    const own: ChipItem[] =
      flowType === QDFlowType.QDMFlow
        ? []
        : [
            ...customEvms.map(toChip),
            { text: t('addCoin_chips_addNetwork'), type: ChipType.AddCustomNetwork },
          ];
    // Splitting an empty string gives one empty entry, which the filter removes. Without it, an
    // empty list of networks would produce a chip without a coin type.
    return [
      { text: t('addCoin_label_all'), type: ChipType.All, selected: !chosen },
      ...offered.split(',').filter(Boolean).map(toChip),
      ...own,
    ];
  }, [chosen, offered, flowType, customEvms, t]);
}
