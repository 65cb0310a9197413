/*
 * Shows a coin and, when it is expanded, its addresses or a notice that explains why there are
 * none. Which coins are expanded is known to the list, not to the row: a press reports the coin
 * type through `onToggle`, and the answer comes back as `isShowAddress`. Since the row is
 * memoized, expanding one coin leaves the others alone as long as their props stay the same.
 */
import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { LostAddressesNotice } from '@/features/coinRecovery/LostAddressesNotice';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { UiWalletItem } from '@/services/wallets/walletRows';
import { useIsVisibleAsset } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import { edge } from '@/ui/theme/scale';
import { RouteName } from '@/utils/routeName.table';
import { AddressList, type OnPressAddress } from './AddressList';
import { CoinItem } from './CoinItem';

interface Props {
  walletItem: UiWalletItem;
  isShowAddress: boolean;
  /**
   * Takes the coin type so that one function can serve all rows. A separate one per row, made anew
   * on each render, would undo the memo.
   */
  onToggle: (coinType: CoinType) => void;
  onPressAddress: OnPressAddress;
  fiatSymbol: string;
}

/** A coin, with its addresses when expanded. */
export const WalletItemView = memo(function WalletItemView(props: Props) {
  const { walletItem, isShowAddress, onToggle, onPressAddress, fiatSymbol } = props;
  // Deferred: the total changes at once, and the many rows follow.
  const shouldHideAsset = useDeferredValue(!useIsVisibleAsset());
  const { coinType, symbol, addresses, balance } = walletItem;
  // An expanded coin without addresses has two possible reasons. If its balance is undefined, the
  // notice about lost addresses appears; with any known balance, zero included, the addresses are
  // taken to be hidden. `AddressList` may stay mounted next to the notice, as it draws nothing for
  // an empty list.
  return (
    <View>
      <CoinItem
        walletItem={walletItem}
        onPress={() => onToggle(coinType)}
        isShowAddress={isShowAddress}
        fiatSymbol={fiatSymbol}
        shouldHideAsset={shouldHideAsset}
      />
      {isShowAddress && !addresses.length && (
        <View style={styles.notice}>
          {balance === undefined ? (
            <LostAddressesNotice coinType={coinType} />
          ) : (
            <AllHiddenNotice coinType={coinType} />
          )}
        </View>
      )}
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

/** The page for receiving lists hidden addresses, too. */
function AllHiddenNotice({ coinType }: { coinType: CoinType }) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  return (
    <WarningCard
      text={t('receive_des_allHidden')}
      actionText={t('receive_btn_showHidden')}
      onPress={() => navigation.navigate(RouteName.RECEIVE, { coinType })}
    />
  );
}

/**
 * The same side margin as the coin and address rows have, so the notice lines up with them.
 */
const styles = StyleSheet.create({ notice: { marginHorizontal: edge.card } });
