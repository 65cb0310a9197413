/*
 * Lays out the page of custom networks: a header button to add one, a search field, the rows and
 * what to show when there are none. It keeps no state, so the search text and the filtered list
 * come from the container and each action goes back to it. Rows are drawn from the filtered list,
 * while the search bar gets the full list and the same keys.
 */
import { View } from 'react-native';
import { getCustomEvmCoinTypeByChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { CustomEvm } from '@/state/customEvm';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { EmptyState } from '@/ui/list/EmptyState';
import { ListPage } from '@/ui/list/ListPage';
import SearchBar from '@/ui/search/SearchBar';
import { SearchResultEmptyView } from '@/ui/search/SearchResultEmptyView';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CustomNetworkListItem } from './CustomNetworkListItem';

/**
 * The symbol and the URL aren't shown in a row. They are here because the search looks through
 * them.
 */
export interface CustomNetworkListEntry extends Pick<CustomEvm, 'chainId' | 'name' | 'symbol' | 'rpcUrl'> {
  isRpcUrlValid: boolean;
}

/**
 * Property names of a list entry, shared by the container's filter and the search bar so that both
 * look at the same fields. They are plain strings, so renaming a field of the entry causes no type
 * error here.
 */
export const SEARCHED = ['symbol', 'chainId', 'name', 'rpcUrl'];

interface Props {
  handleAddNetwork: () => void;
  allCustomNetworks: CustomNetworkListEntry[];
  /**
   * The result of the search, which decides both the rows and whether the page counts as empty.
   */
  filteredNetworks: readonly CustomNetworkListEntry[];
  searchText: string;
  onChangeSearchText: (text: string) => void;
  /**
   * Gets the coin type that the row derives from the chain ID.
   */
  handleEditNetwork: (coinType: CoinType) => void;
  handleDeleteNetwork: (coinType: CoinType) => void;
}

/**
 * An empty list has two meanings, told apart by the search text: with text nothing matched,
 * without it there are no networks yet. Both cases offer to add one. The search field stays while
 * it holds text, even without matches, since the user would otherwise have no way to clear it. It
 * is hidden only if there are neither rows nor text.
 */
export function ManageCustomNetworkView({
  handleAddNetwork,
  allCustomNetworks,
  filteredNetworks,
  searchText,
  onChangeSearchText,
  handleEditNetwork,
  handleDeleteNetwork,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <ListPage
      titleKey="customNetworks_title"
      headerEnd={
        <Touchable
          aria-label={t('addNetwork_title')}
          hitSlop={10}
          testID="add_network"
          onPress={handleAddNetwork}
        >
          <Icon name="plus" />
        </Touchable>
      }
      task={{ data: filteredNetworks }}
      searchText={searchText}
      rowRenderer={({ item: { chainId, name, isRpcUrlValid } }) => (
        <CustomNetworkListItem
          coinType={getCustomEvmCoinTypeByChainId(chainId)}
          name={name}
          chainId={chainId}
          rpcUrlWarningIsVisible={!isRpcUrlValid}
          onPressEdit={handleEditNetwork}
          onPressDelete={handleDeleteNetwork}
        />
      )}
      empty={
        searchText ? (
          <SearchResultEmptyView
            titleKey="AddCoin_des_noMatchingResult"
            descriptionKey="customNetwork_des_searchAgain"
            btnTextKey="addNetwork_title"
            onPressButton={handleAddNetwork}
          />
        ) : (
          <EmptyState
            icon="globe"
            title={t('customNetworks_title_empty')}
            description={t('customNetworks_des_customNetworkIsEmpty')}
            buttonText={t('customNetworks_btn_add')}
            onPress={handleAddNetwork}
          />
        )
      }
    >
      {(filteredNetworks.length > 0 || !!searchText) && (
        <View style={styles.search}>
          <SearchBar
            list={allCustomNetworks}
            keys={SEARCHED}
            placeholder={t('Search')}
            searchText={searchText}
            onChangeSearchText={onChangeSearchText}
          />
        </View>
      )}
    </ListPage>
  );
}

const useStyles = makeStyles(() => ({
  search: { paddingHorizontal: edge.card, paddingVertical: space.s },
}));
