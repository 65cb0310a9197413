/*
 * Draws one selectable coin as a CoinRow and decides what stands in the place of its balance. A
 * press hands the whole coin back to the parent, which also decides whether the row is disabled.
 */
import { memo } from 'react';
import { useIsVisibleAsset } from '@/state/wallet';
import { CoinRow } from '@/ui/list/CoinRow';
import { ShapeBar } from '@/ui/list/LoadingShape';
import { useFiatSymbol } from '@/ui/numbers/useFiatSymbol';
import { useHolding } from '@/ui/numbers/useHolding';
import type { UiCoinItem } from './uiCoinItem';

interface Props {
  coin: UiCoinItem;
  disabled: boolean;
  hideBalance: boolean;
  onPress: (coin: UiCoinItem) => void;
}

export const CoinListItem = memo(function CoinListItem({ coin, disabled, hideBalance, onPress }: Props) {
  // With hideBalance the row gets no value. Otherwise an awaited coin gets a grey bar, and the
  // others get their holding unless isUserAdded is exactly false: undefined, as mapUiCoinItem
  // leaves it, counts as added.
  const { coinType, name, symbol, chainName, isAwaited, isUserAdded, obstacle } = coin;
  const holding = useHolding(coin, useFiatSymbol(), !useIsVisibleAsset());
  return (
    <CoinRow
      coinType={coinType}
      name={name}
      symbol={symbol}
      chainName={chainName}
      {...(!hideBalance && isAwaited && { value: <ShapeBar style={{ width: 80, height: 14 }} /> })}
      {...(!hideBalance && !isAwaited && isUserAdded !== false && holding)}
      note={obstacle}
      disabled={disabled}
      testID={`select_coin_${coinType}`}
      onPress={() => onPress(coin)}
    />
  );
});
