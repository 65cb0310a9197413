/*
 * Draws the row of one coin with a button to hide or show it, its amount and a handle for
 * dragging, all inside a SwipeItem that uncovers the delete button. Which row is open and whether
 * the coin is enabled come from the parent, and the row reports changes through callbacks. Only
 * the eye runs ahead: it shows the new state before the parent is told. A hidden coin can't be
 * swiped open, and its delete action for screen readers is gone as well.
 */
import { memo, startTransition, useOptimistic } from 'react';
import { Pressable, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { DeprecationStatus, getDeprecateCoinByCoinType, getDeprecationStatus } from '@/coins/deprecation';
import { UiWalletUtils } from '@/services/wallets/uiWalletUtils';
import { useIsVisibleAsset } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { CoinRow } from '@/ui/list/CoinRow';
import { DRAG_HANDLE_WIDTH } from '@/ui/list/DragList';
import { toLastDayText } from '@/ui/names/lastDayText';
import { removeParentheses } from '@/ui/names/parentheses';
import { toRowAmount } from '@/ui/numbers/shownAmount';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { runAfterNextFrame } from '@/utils/interactions';
import type { ManageRow } from './manageRows';
import { SwipeItem } from './SwipeItem';

interface Props {
  item: ManageRow;
  isOpen: boolean;
  /**
   * Takes the coin type of the row that opens, or an empty string when none should be open.
   */
  setOpenCoinType: (coinType: string) => void;
  /**
   * Takes the wanted state, not a request to flip the present one.
   */
  setEnabled: (row: ManageRow, enabled: boolean) => void;
  onPressDelete: (row: ManageRow) => void;
}

/** A coin that can be hidden, deleted and moved. */
export const ManageWalletItem = memo(function ManageWalletItem(props: Props) {
  const { item: row, isOpen, setOpenCoinType, setEnabled, onPressDelete } = props;
  const { t } = useTranslation();
  const styles = useStyles();
  // This is about hiding amounts. Whether the coin itself is hidden is told by `enabled`.
  const isHidden = !useIsVisibleAsset();
  const { coinType, coinName, symbol, balance } = row.item;
  // The icon changes at once. Updating the wallet page takes longer.
  const [enabled, showEnabled] = useOptimistic(row.enabled);
  const switchEnabled = () =>
    startTransition(async () => {
      // An optimistic value has to be set inside a transition and lasts until that ends. Then
      // row.enabled counts again, so if the parent doesn't take over the change, the eye goes
      // back.
      showEnabled(!enabled);
      // Without this pause, the work of setEnabled could start before the new icon is painted.
      await new Promise<void>(runAfterNextFrame);
      // `enabled` is still the value from the time of the press. For a shown coin it is true, so
      // both calls get false.
      setEnabled(row, !enabled);
    });
  const retirement = useRetirement(coinType);
  const name = removeParentheses(coinName);
  // Used for the swipe button and for the screen reader's action, so that both have the same name.
  const deleteLabel = t('manage_btn_delete', { name });
  // A row that is open when its coin gets hidden closes at once, as both conditions must hold.
  // Pressing a row closes whichever is open, since it reports an empty coin type.
  return (
    <SwipeItem
      isOpen={isOpen && enabled}
      isEnabled={enabled}
      setIsOpen={opens => setOpenCoinType(opens ? coinType : '')}
      deleteLabel={deleteLabel}
      onPressDelete={() => onPressDelete(row)}
    >
      <Pressable
        // VoiceOver can't reach anything inside an accessible element.
        accessible={false}
        style={styles.row}
        testID={`manage_coin_${coinType}`}
        onPress={() => setOpenCoinType('')}
      >
        <Touchable
          style={styles.eye}
          aria-label={t(enabled ? 'manage_btn_hide' : 'manage_btn_show', { name })}
          onPress={switchEnabled}
          // Screen readers take swipes for themselves.
          accessibilityActions={enabled ? [{ name: 'delete', label: deleteLabel }] : []}
          onAccessibilityAction={() => onPressDelete(row)}
        >
          <Icon name={enabled ? 'eye' : 'eye-off'} size={22} color={enabled ? 'text2' : 'text4'} />
        </Touchable>
        <CoinRow
          coinType={coinType}
          name={coinName}
          symbol={symbol}
          detail={retirement}
          amount={UiWalletUtils.makeAssetHidden(isHidden, `${toRowAmount(balance)} ${symbol}`)}
          isFaded={!enabled}
          inset={0}
          style={styles.coin}
        />
        <View style={styles.handle} testID={`manage_handle_${coinType}`}>
          <Icon name="grip-vertical" size={22} color="text4" />
        </View>
      </Pressable>
    </SwipeItem>
  );
});

/** The date until which a deprecated coin can be used. */
function useRetirement(coinType: CoinType) {
  const { t } = useTranslation();
  const retired = getDeprecateCoinByCoinType(coinType);
  const status = getDeprecationStatus(retired);
  // For an active coin, the row gets no detail.
  if (status === DeprecationStatus.Active) return undefined;
  // A coin that is already deprecated gets a fixed text. Any other status that gets here names the
  // last day.
  return (
    <Text variant="support" color="warning" numberOfLines={1}>
      {status === DeprecationStatus.Deprecated ? t('wallet_con_des_stopSupport') : toLastDayText(retired)}
    </Text>
  );
}

/**
 * The width of the handle comes from DragList, so change it there and not here.
 */
const useStyles = makeStyles(({ colors }) => ({
  row: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: 1,
    borderBottomColor: colors.divider,
  },
  eye: {
    width: height.touch + space.s,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingStart: space.xs,
  },
  coin: { flex: 1, paddingStart: space.xxs, paddingVertical: 0 },
  handle: {
    width: DRAG_HANDLE_WIDTH,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    // Otherwise, browsers would scroll the list while the handle is dragged.
    touchAction: 'none',
    cursor: 'grab',
  } as object,
}));
