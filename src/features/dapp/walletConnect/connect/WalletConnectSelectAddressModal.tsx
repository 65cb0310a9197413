/*
 * Lets the user tick addresses in a sheet, working on a draft of the selection. Ticks change only
 * the draft, the search narrows only what is listed, and the confirm button hands the draft to the
 * parent. The draft is copied anew from the parent's selection whenever the sheet opens or closes,
 * so a dismissed sheet leaves no trace.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import type { ConnectedWallets } from '@/state/walletConnect';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { RecyclerView } from '@/ui/list/RecyclerView';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { SearchInput } from '@/ui/search/SearchInput';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import {
  deepCopySelectedWallets,
  flipAddress,
  isAddressMissing,
  type UiAddressItem,
  useCoinTypeVsAddressesMapMemo,
  useUserUiAddressItemsMemo,
} from './addressItems';
import { SingleChainAddressItem } from './SingleChainAddressItem';

interface Props {
  visible: boolean;
  setVisible: (visible: boolean) => void;
  /** The chains whose addresses are listed. */
  coinTypes: readonly CoinType[];
  /**
   * The confirmed selection, owned by the parent. The sheet replaces it through
   * `setSelectedWallets` and doesn't edit it in place.
   */
  selectedWallets: ConnectedWallets;
  setSelectedWallets: (wallets: ConnectedWallets) => void;
}

/** Selects the addresses that the dApp can see. Changes only apply after a confirmation. */
export function WalletConnectSelectAddressModal({
  visible,
  setVisible,
  coinTypes,
  selectedWallets,
  setSelectedWallets,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const panelHeight = useModalViewHeight({ figmaModalHeight: 806 });
  // Feeds both the list and the check for missing addresses, so the two work from the same set of
  // addresses.
  const addressMap = useCoinTypeVsAddressesMapMemo(coinTypes);
  const items = useUserUiAddressItemsMemo(addressMap);
  const [query, setQuery] = useState('');
  // A deep copy, because the address lists inside are shared with the parent otherwise.
  const [chosen, setChosen] = useState(() => deepCopySelectedWallets(selectedWallets));
  // biome-ignore lint/correctness/useExhaustiveDependencies: reset whenever the sheet opens
  useEffect(() => {
    // Drops ticks that weren't confirmed. Without this, a sheet that was closed and opened again
    // would still show them, as the component stays mounted while hidden.
    setChosen(deepCopySelectedWallets(selectedWallets));
    setQuery('');
  }, [selectedWallets, visible]);
  // Closes without saving, so it also serves as the cancel action of the sheet.
  const close = () => setVisible(false);
  // Computed from the draft, not from the confirmed selection, so the hint and the confirm button
  // react to each tick.
  const isMissing = isAddressMissing(chosen, addressMap);
  return (
    <Sheet visible={visible} title={t('select_address')} onClose={close} style={{ height: panelHeight }}>
      <View style={styles.search}>
        <SearchInput
          value={query}
          onChangeText={setQuery}
          placeholder={t('selectNetwork_searchBar_placeText')}
        />
      </View>
      <ChainAddressItemListCheckBoxes
        query={query}
        selectedWallets={chosen}
        dAppUiAddressItems={items}
        onCheckItem={item => setChosen(flipAddress(chosen, item))}
      />
      <View style={styles.foot}>
        <LiveText variant="support" color="error" role="status" style={styles.hint}>
          {isMissing ? t('WC2_0_error_selectOneAddressEveryChain') : ' '}
        </LiveText>
        <ContainedButton
          shape="rectangle"
          height={height.button}
          textKey="cmm_confirm"
          testId="walletConnect_confirm_addresses"
          disabled={isMissing}
          onClicked={() => {
            // The only place where the draft leaves the sheet. The button is disabled while an
            // address is missing, so such a draft can't be confirmed.
            setSelectedWallets(chosen);
            close();
          }}
        />
      </View>
    </Sheet>
  );
}

interface ListProps {
  query: string;
  selectedWallets: ConnectedWallets;
  dAppUiAddressItems: readonly UiAddressItem[];
  /**
   * Called for ticking and unticking alike; the parent flips the item's state.
   */
  onCheckItem: (item: UiAddressItem) => void;
}

function ChainAddressItemListCheckBoxes({
  query,
  selectedWallets,
  dAppUiAddressItems,
  onCheckItem,
}: ListProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  // Both sides are compared in upper case, so "eth" finds "Ethereum" as well as "ETH".
  const wanted = query.toUpperCase();
  // A match in one of the three texts is enough, and an empty query matches every item. The
  // address itself isn't searched.
  const matches = ({ label, symbol, chainLabel }: UiAddressItem) =>
    [label, symbol, chainLabel].some(text => text.toUpperCase().includes(wanted));
  // Filtering affects only the display: a ticked address that the query hides stays in the draft.
  // An item is ticked if its own chain's list holds its address, so the same address on another
  // chain doesn't count, and a chain without an entry leaves it unticked.
  return (
    <RecyclerView
      style={styles.list}
      data={dAppUiAddressItems.filter(matches)}
      keyExtractor={({ coinType, address }) => coinType + address}
      searchText={wanted}
      initialItemHeight={height.row}
      rowRenderer={({ item }) => (
        <SingleChainAddressItem
          coinType={item.coinType}
          address={item}
          isTicked={!!selectedWallets[item.coinType]?.some(({ address }) => address === item.address)}
          onPress={() => onCheckItem(item)}
        />
      )}
      emptyComponent={
        <Text color="text3" style={styles.nothing}>
          {t('AddCoin_des_noMatchingResult')}
        </Text>
      }
    />
  );
}

/**
 * The hint keeps a minimum height, and it holds a space when there is nothing to say, so the
 * confirm button doesn't jump as the message comes and goes.
 */
const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: edge.card, paddingBottom: space.s },
  list: { flex: 1 },
  nothing: { padding: edge.text, textAlign: 'center' },
  foot: { paddingHorizontal: edge.card, paddingBottom: space.m },
  hint: { minHeight: 34, paddingVertical: space.xs, textAlign: 'center' },
}));
