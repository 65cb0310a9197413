/*
 * Lets the user reorder, hide, delete and add the coins of a wallet. The rows come from
 * `useUiWallets`, and changes are written to the repositories through `saveChange` instead of
 * being kept in local state. Deleting takes two steps: `askToDelete` stores a plan from
 * `planDeletion` and opens the alert, then `deleteRows` or `hideRow` acts on that stored plan. The
 * local state covers what is open at the moment: the swiped row, the sort popup and the alert.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { getCardRepository } from '@/database/cards/cardRepository';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { useCardIdV2 } from '@/state/currentCard';
import {
  LocalFeatureKey,
  useDispatchNewFeatureHintHidden,
  useNewFeatureHintVisible,
} from '@/state/featureVersion';
import { saveChange } from '@/state/saveChange';
import { BackHeader } from '@/ui/header/BackHeader';
import { HEADER_ICON_SIZE } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { DragList } from '@/ui/list/DragList';
import { EmptyState } from '@/ui/list/EmptyState';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { CoinSortTypePopupList } from './CoinSortTypePopupList';
import { DeleteAlert } from './DeleteAlert';
import { DeleteGestureHint } from './DeleteGestureHint';
import { ManageWalletItem } from './ManageWalletItem';
import { type ManageRow, useUiWallets } from './manageRows';
import { DeletePrompt, planDeletion } from './planDeletion';

/**
 * Defined outside the component, so its identity never changes and `renderItem` needn't list it as
 * a dependency.
 */
const setEnabled = ({ walletId }: ManageRow, enabled: boolean) =>
  saveChange(() => getWalletRepository().updateEnabled(walletId, enabled));

/**
 * The coin type identifies a row for the list, for the open row and in the saved order, so it must
 * be unique among the rows.
 */
const keyOf = ({ item }: ManageRow) => item.coinType;

/** Two lines of text. The list keeps it free, so that the text can come and go without covering or moving the last coin. */
const FOOT_HEIGHT = 48;

/** All coins of the wallet, with their order and whether they are shown on the wallet page. */
export function WalletManageScreen() {
  const { t } = useTranslation();
  const styles = useStyles();
  const goBack = useGoBack();
  const navigation = useRootNavigation();
  const cardId = useCardIdV2();
  const rows = useUiWallets();
  // Gives `askToDelete` the rows as they are at the press, without making that callback, and with
  // it `renderItem`, change whenever the rows do.
  const latestRows = useLatestRef(rows);
  // One coin type is held for the whole list, so opening a row closes the one that was open
  // before.
  const [openCoinType, setOpenCoinType] = useState('');
  const [isSortVisible, setIsSortVisible] = useState(false);
  // Stays set after the alert closes. Closing changes `isAsked` alone, so `prompt` keeps its value
  // while the alert's `row` becomes undefined.
  const [deletion, setDeletion] = useState<{ row: ManageRow; prompt: DeletePrompt; deleted: ManageRow[] }>();
  const [isAsked, setIsAsked] = useState(false);
  const isHintVisible = useNewFeatureHintVisible(LocalFeatureKey.Manage_DeleteItemGestureTutorial);
  const hideHint = useDispatchNewFeatureHintHidden(LocalFeatureKey.Manage_DeleteItemGestureTutorial);

  const askToDelete = useCallback(
    (row: ManageRow) => {
      // The plan is made once, at the press. For ADA it also holds the rows of its tokens, and for
      // a coin that can't be deleted its list is empty.
      setDeletion({ row, ...planDeletion(row, latestRows.current) });
      setIsAsked(true);
    },
    [latestRows],
  );
  const deleteRows = () => {
    setIsAsked(false);
    setOpenCoinType('');
    // The ids come from the stored plan and not from the current rows, so what gets deleted is
    // what the user was asked about, even if the rows changed while the alert was open.
    const walletIds = deletion?.deleted.map(({ walletId }) => walletId) ?? [];
    saveChange(() => getWalletRepository().deleteWalletsByIds(walletIds));
  };
  const hideRow = () => {
    setIsAsked(false);
    // The row is closed as well, since a hidden coin can't be deleted and would otherwise stay
    // marked as open, which also blocks dragging it.
    setOpenCoinType('');
    if (deletion) setEnabled(deletion.row, false);
  };
  const sort = (sorted: ManageRow[]) => {
    // The order is saved for the card as a list of coin types, not of wallet ids. Without a
    // current card nothing is saved.
    if (cardId) saveChange(() => getCardRepository().applyCustomSort(cardId, sorted.map(keyOf)));
  };
  const addCoins = () => navigation.navigate(RouteName.ADD_COIN_TOKENS);

  // Changes when another row opens, so that the rows get their new `isOpen`. Other state, such as
  // the alert or the sort popup, leaves it as it is.
  const renderItem = useCallback(
    (row: ManageRow) => (
      <ManageWalletItem
        item={row}
        isOpen={row.item.coinType === openCoinType}
        setOpenCoinType={setOpenCoinType}
        setEnabled={setEnabled}
        onPressDelete={askToDelete}
      />
    ),
    [openCoinType, askToDelete],
  );

  // A row that is swiped open can't be dragged, which keeps the two gestures apart. The text at
  // the foot appears once at least one coin is hidden, and the gesture hint needs at least one row
  // to refer to.
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('title_manage')}
        onBackPressed={goBack}
        backButtonTestID="manage_back_btn"
        sideWidth={2 * HEADER_ICON_SIZE + space.l + 32}
        rightComponent={
          <View style={styles.buttons}>
            <Touchable
              aria-label={t('manage_btn_sort')}
              hitSlop={10}
              onPress={() => setIsSortVisible(visible => !visible)}
            >
              <Icon name="arrow-up-down" color="text2" />
            </Touchable>
            <Touchable aria-label={t('title_add_coin')} hitSlop={10} testID="add_coin_btn" onPress={addCoins}>
              <Icon name="plus" color="text2" />
            </Touchable>
          </View>
        }
      />
      {rows.length ? (
        <View style={styles.list}>
          <DragList
            data={rows}
            keyExtractor={keyOf}
            renderItem={renderItem}
            rowHeight={height.row}
            endSpace={FOOT_HEIGHT}
            canDrag={row => keyOf(row) !== openCoinType}
            onReordered={sort}
          />
          {rows.some(({ enabled }) => !enabled) && (
            <Text variant="support" color="text3" style={styles.foot}>
              {t('manage_des_hidden')}
            </Text>
          )}
        </View>
      ) : (
        <EmptyState
          icon="wallet-minimal"
          title={t('wallet_con_title_empty')}
          description={t('wallet_con_des_empty')}
          buttonText={t('title_add_coin')}
          onPress={addCoins}
          style={styles.empty}
        />
      )}
      {isHintVisible && rows.length > 0 && <DeleteGestureHint onHidden={() => hideHint()} />}
      <CoinSortTypePopupList visible={isSortVisible} onClose={() => setIsSortVisible(false)} />
      <DeleteAlert
        row={isAsked ? deletion?.row : undefined}
        prompt={deletion?.prompt ?? DeletePrompt.Confirm}
        onDelete={deleteRows}
        onHide={hideRow}
        onClose={() => setIsAsked(false)}
      />
    </BackgroundSafeAreaView>
  );
}

/**
 * `foot` lies over the bottom of the list, in the space that `endSpace` leaves after the last row.
 * Its background covers the rows that scroll beneath it.
 */
const useStyles = makeStyles(({ colors }) => ({
  buttons: { flexDirection: 'row', gap: space.l },
  empty: { flex: 1, justifyContent: 'center' },
  list: { flex: 1 },
  foot: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    paddingHorizontal: edge.text,
    paddingVertical: 6,
    backgroundColor: colors.background,
  },
}));
