/*
 * Lets the user search the coins, narrow them to a network, tick several and add them together.
 * The selection and the search text produce `items`, which the network chip and the search reduce
 * to the rows in `shown`. A press on a row goes through `select`, which either changes the
 * selection or explains an obstacle. Before adding, the selection is checked against the current
 * items, so `chosen` rather than `selected` drives the button and the request. Coins can also
 * arrive preselected by the route or through a custom network saved here.
 */
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { CoinType } from '@/coins/coinType.table';
import { AddCoinAlert } from '@/features/coinRecovery/AddCoinAlert';
import { callAddCoins } from '@/features/coinRecovery/addCoins';
import { AddCustomEvmModalContainer } from '@/features/customEvm/AddCustomEvmModalContainer';
import {
  navigateAfterModalBackOverlayFix,
  useGoBack,
  useRootNavigation,
  useRouteParams,
} from '@/features/navigation/hooks';
import { useKeepAwake } from '@/platform/keepAwake/keepAwake';
import { WalletPageAddCoinHintStorage } from '@/services/wallets/addCoinHint';
import { type CardObstacle, isCardObstacle, UiAddCoinWalletItemStatus } from '@/services/wallets/canHold';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { SearchInput } from '@/ui/search/SearchInput';
import { SearchResultEmptyButton, SearchResultEmptyView } from '@/ui/search/SearchResultEmptyView';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';
import { MINUTE } from '@/utils/time';
import { AddCoinRow } from './AddCoinRow';
import { findNetworkHint, getDisplayItems, NetworkHint } from './displayItems';
import { ExpandableNetworkChipList } from './ExpandableNetworkChipList';
import { useChipItems } from './useChipItems';
import { usePreselectCoinsEffect, useSelectCoinTypes } from './useSelectCoinTypes';
import { type UiAddCoinItem, useUiCoinItems } from './useUiCoinItems';

/**
 * A shared constant, because a default of `[]` in the component would be a new array on each
 * render. The effect that depends on `preselectedCoinTypes` would then run again and again and
 * clear the user's chip.
 */
const NONE: readonly CoinType[] = [];
const SCROLL_DELAY_MS = 250;

/**
 * Ticked and unticked coins both count, so that a press on a ticked row reaches the selection as
 * well.
 */
const isFree = (status: UiAddCoinWalletItemStatus): boolean =>
  status === UiAddCoinWalletItemStatus.CanSelect_Selected ||
  status === UiAddCoinWalletItemStatus.CanSelect_Unselected;

const keyOf = ({ coinType }: UiAddCoinItem) => coinType;

/** Lists all coins that the current wallet supports, to add several at once. */
export function AddCoinScreen() {
  // The route may be opened without parameters, which gives an empty search and no preselection.
  const { preselectedCoinTypes = NONE, searchText: searched = '' } = useRouteParams('ADD_COIN_TOKENS') ?? {};
  const { t } = useTranslation();
  const styles = useStyles();
  const goBack = useGoBack();
  const navigation = useRootNavigation();
  const scrollToRef = useVoidableRef<(index: number) => void>();
  useKeepAwake(30 * MINUTE);

  // The route's text is just the starting value. Later changes come from the search field.
  const [searchText, setSearchText] = useState(searched);
  // The network that the list is narrowed to, or `undefined` for no network.
  const [chip, setChip] = useState<CoinType>();
  // The key of the help text in the alert; `undefined` closes it. The header and the Bitcoin hint
  // share this one alert.
  const [help, setHelp] = useState<TextKey>();
  const [obstacle, setObstacle] = useState<CardObstacle>();
  const [isNetworkFormVisible, setIsNetworkFormVisible] = useState(false);

  const { selected, selectCoinTypes } = useSelectCoinTypes();
  const items = useUiCoinItems(selected, searchText);
  const shown = useMemo(() => getDisplayItems(items, { searchText, chip }), [items, searchText, chip]);
  // Built from `items`, not `shown`, so choosing a chip doesn't take away the coins from which the
  // other chips are made.
  const chips = useChipItems(chip, items);
  const hint = findNetworkHint({ searchText, chip });
  // Decides which of two Bitcoin help texts the hint opens, depending on whether the list offers
  // `BTC84`.
  const hasNativeSegwit = items.some(({ coinType }) => coinType === CoinType.BTC84);
  usePreselectCoinsEffect(preselectedCoinTypes, items, selectCoinTypes);

  // Lets the delayed scroll below read the newest rows without listing `shown` as a dependency,
  // which would restart the effect with each letter of a search.
  const shownRef = useLatestRef(shown);
  // Runs at mount and when other coins are preselected. The chip is cleared first, since it could
  // hide the very rows to scroll to.
  useEffect(() => {
    setChip(undefined);
    if (!preselectedCoinTypes.length) return;
    const timer = setTimeout(() => {
      // Looked up when the timer fires, in the same array that the list renders, so the index fits
      // the rows. If the first preselected coin is the third row, the list scrolls to index 2; if
      // none is shown, `findIndex` gives -1 and nothing scrolls.
      const first = shownRef.current.findIndex(({ coinType }) => preselectedCoinTypes.includes(coinType));
      if (first >= 0) scrollToRef.current?.(first);
    }, SCROLL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [preselectedCoinTypes, shownRef, scrollToRef]);

  // The single way into the selection for a press. An obstacle opens its alert and leaves the
  // selection alone, a free coin is passed on, and any other status is ignored.
  const select = useCallback(
    ({ coinType, itemStatus }: UiAddCoinItem) => {
      if (isCardObstacle(itemStatus)) setObstacle(itemStatus);
      else if (isFree(itemStatus)) selectCoinTypes([coinType]);
    },
    [selectCoinTypes],
  );

  // Stable as long as `select` is, which lets the comparison in `AddCoinRow` skip unchanged rows.
  const renderRow = useCallback(
    ({ item }: { item: UiAddCoinItem }) => <AddCoinRow item={item} onSelected={select} />,
    [select],
  );

  // Select the coin of a new custom network as soon as the list contains it.
  const savedNetwork = useRef<CoinType>(undefined);
  // The form reports a coin type that may not be in the list yet, so this checks again whenever
  // `items` changes. While nothing is waiting, the ref is `undefined` and matches no item.
  useEffect(() => {
    const item = items.find(({ coinType }) => coinType === savedNetwork.current);
    if (!item) return;
    // Forgotten before selecting, because selecting changes the list and brings this effect back;
    // the same coin would otherwise be passed to the selection twice.
    savedNetwork.current = undefined;
    // Goes through `select` like a press, so a card that can't hold the new coin yet shows the
    // same explanation.
    select(item);
  }, [items, select]);

  // Meanwhile, a selected coin may have been added by its contract, or the card has turned out to be too old for it.
  const chosen = selected.filter(coinType =>
    items.some(
      item => item.coinType === coinType && item.itemStatus === UiAddCoinWalletItemStatus.CanSelect_Selected,
    ),
  );
  // Sends `chosen`, which leaves out coins whose status is no longer selected in the current list.
  const add = async () => {
    // The hint is marked as hidden before the request, so it stays hidden even if the coins can't
    // be added.
    WalletPageAddCoinHintStorage.markHidden(requireCurrentCardId(getStore().getState(), 'AddCoinContainer'));
    // Leaves the screen only after success. Otherwise the user stays here with the selection as it
    // was.
    if (await callAddCoins(chosen)) navigateAfterModalBackOverlayFix(goBack);
  };
  // Carries the chosen network over to the form for custom tokens; without a chip the coin type is
  // `undefined`.
  const addCustomToken = () => navigation.navigate(RouteName.ADD_CUSTOM_TOKEN, { coinType: chip });

  // Controls the button and its text: 0 disables it under the plain label, 1 uses the text for a
  // single coin, and 3 uses the text for many with the number 3 in it.
  const count = chosen.length;
  // The list's `searchText` joins the chip and the typed text, so it changes with either of them.
  // The alerts and the network form sit outside the keyboard view and are opened by their own
  // state.
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('title_add_coin')}
        onBackPressed={goBack}
        rightComponent={<HelpButton onPress={() => setHelp('addCoin_des_howTo')} />}
      />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <View style={styles.search}>
          <SearchInput
            value={searchText}
            onChangeText={setSearchText}
            testID={SetupInputTestIds.search_input}
          />
        </View>
        <ExpandableNetworkChipList
          chips={chips}
          onPressNetwork={setChip}
          onPressAddCustomNetwork={() => setIsNetworkFormVisible(true)}
        />
        {hint && (
          <View style={styles.hint}>
            <Text variant="support" color="text3" style={styles.hintText}>
              {t(hint === NetworkHint.BTC ? 'addTokenBitcoin_con_tips' : 'addTokenCardano_con_tips')}
            </Text>
            {hint === NetworkHint.BTC && (
              <Touchable
                hitSlop={14}
                onPress={() => setHelp(hasNativeSegwit ? 'AddCoinFAQ_des_btc' : 'AddCoinFAQ_des_btcOnPhone')}
              >
                <Text variant="supportStrong" color="highlight">
                  {t('AddCoinFAQ_btn_learnmore')}
                </Text>
              </Touchable>
            )}
          </View>
        )}
        <RecyclerView
          style={styles.fill}
          data={shown}
          keyExtractor={keyOf}
          searchText={`${chip} ${searchText}`}
          initialItemHeight={height.row}
          scrollToIndexRef={scrollToRef}
          rowRenderer={renderRow}
          // Render only a few rows outside of the screen: each letter of a search re-renders all of them.
          renderAheadOffset={3 * height.row}
          footerComponent={
            <View style={styles.footer}>
              <Text variant="support" color="text3">
                {t('AddCoin_des_tokenNotFound')}
              </Text>
              <SearchResultEmptyButton
                btnTextKey="manageWallet_btn_addCustomToken"
                onPress={addCustomToken}
              />
            </View>
          }
          emptyComponent={
            <SearchResultEmptyView
              titleKey="AddCoin_des_noMatchingResult"
              descriptionKey="AddCoin_des_tokenNotFound"
              btnTextKey="manageWallet_btn_addCustomToken"
              onPressButton={addCustomToken}
            />
          }
        />
        <View style={styles.foot}>
          <ContainedButton
            text={
              count > 1 ? t('addCoin_btn_addMany', { count }) : t(count ? 'addCoin_btn_addOne' : 'btn_add')
            }
            disabled={!count}
            onClicked={add}
            testId="add_coin_confirm"
          />
        </View>
      </KeyboardAvoidingView>

      <AddCoinAlert obstacle={obstacle} onClose={() => setObstacle(undefined)} />
      <Alert
        isVisible={!!help}
        message={help && t(help)}
        centerButtonText={t('cmm_gotIt')}
        onCenterButtonClicked={() => setHelp(undefined)}
      />
      <AddCustomEvmModalContainer
        isVisible={isNetworkFormVisible}
        setVisible={setIsNetworkFormVisible}
        onSaved={coinType => {
          // Remembered in a ref for the effect that waits for the list. Setting the chip right
          // after it narrows the list to the new network, so the user sees the coin that is about
          // to be ticked.
          savedNetwork.current = coinType;
          setChip(coinType);
        }}
      />
    </BackgroundSafeAreaView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  search: { flexDirection: 'row', paddingHorizontal: edge.card, paddingTop: space.xs },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: edge.text,
    paddingVertical: space.s,
    backgroundColor: colors.surface2Legacy,
  },
  hintText: { flex: 1 },
  fill: { flex: 1 },
  footer: { alignItems: 'center', paddingVertical: space.l },
  foot: { paddingHorizontal: edge.card, paddingVertical: space.m },
}));
