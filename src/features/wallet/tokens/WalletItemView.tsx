import { memo, useDeferredValue } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useIsVisibleAsset } from '@/state/wallet';
import { AddressList, type OnPressAddress } from './AddressList';
import { CoinItem } from './CoinItem';

interface Props {
  walletItem: UiWalletItem;
  isShowAddress: boolean;
  onToggle: (coinType: CoinType) => void;
  onPressAddress?: OnPressAddress;
  fiatSymbol: string;
}

/** A coin, with its addresses when expanded. */
export const WalletItemView = memo(function WalletItemView(props: Props) {
  const { walletItem, isShowAddress, onToggle, onPressAddress, fiatSymbol } = props;
  // Deferred: the total changes at once, and the many rows follow.
  const shouldHideAsset = useDeferredValue(!useIsVisibleAsset());
  const { coinType, symbol, addresses } = walletItem;
  return (
    <View>
      <CoinItem
        walletItem={walletItem}
        onPress={() => onToggle(coinType)}
        isShowAddress={isShowAddress}
        fiatSymbol={fiatSymbol}
        shouldHideAsset={shouldHideAsset}
      />
      {isShowAddress && (
        <AddressList
          addresses={addresses}
          symbol={symbol}
          coinType={coinType}
          onPressAddress={onPressAddress}
          shouldHideAsset={shouldHideAsset}
        />
      )}
    </View>
  );
});
