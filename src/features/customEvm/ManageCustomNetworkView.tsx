import { FlatList, View } from 'react-native';
import { getCustomEvmCoinTypeByChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import type { CustomEvm } from '@/state/customEvm';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { EmptyState } from '@/ui/list/EmptyState';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import SearchBar from '@/ui/search/SearchBar';
import { SearchResultEmptyView } from '@/ui/search/SearchResultEmptyView';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { CustomNetworkListItem } from './CustomNetworkListItem';

export interface CustomNetworkListEntry extends Pick<CustomEvm, 'chainId' | 'name' | 'symbol' | 'rpcUrl'> {
  isRpcUrlValid: boolean;
}

interface Props {
  onPressGoBack: () => void;
  handleAddNetwork: () => void;
  allCustomNetworks: CustomNetworkListEntry[];
  filteredNetworks: CustomNetworkListEntry[];
  searchText: string;
  onChangeSearchText: (text: string) => void;
  onChangeSearchResult: (results: Partial<CustomNetworkListEntry>[]) => void;
  handleEditNetwork: (coinType: CoinType) => void;
  handleDeleteNetwork: (coinType: CoinType) => void;
}

/** The person's own networks. */
export function ManageCustomNetworkView({
  onPressGoBack,
  handleAddNetwork,
  allCustomNetworks,
  filteredNetworks,
  searchText,
  onChangeSearchText,
  onChangeSearchResult,
  handleEditNetwork,
  handleDeleteNetwork,
}: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <BackgroundSafeAreaView>
      <BackHeader
        title={t('customNetworks_title')}
        onBackPressed={onPressGoBack}
        rightComponent={
          <Touchable
            aria-label={t('addNetwork_title')}
            hitSlop={10}
            testID="add_network"
            onPress={handleAddNetwork}
          >
            <Icon name="plus" />
          </Touchable>
        }
      />
      {!filteredNetworks.length && !searchText ? (
        <View style={styles.empty}>
          <EmptyState
            icon="globe"
            title={t('customNetworks_title_empty')}
            description={t('customNetworks_des_customNetworkIsEmpty')}
            buttonText={t('customNetworks_btn_add')}
            onPress={handleAddNetwork}
          />
        </View>
      ) : (
        <>
          <View style={styles.search}>
            <SearchBar
              list={allCustomNetworks}
              keys={['symbol', 'chainId', 'name', 'rpcUrl']}
              placeholder={t('Search')}
              searchText={searchText}
              onChangeSearchText={onChangeSearchText}
              onChangeSearchResult={onChangeSearchResult}
            />
          </View>
          <FlatList
            key={filteredNetworks.length}
            data={filteredNetworks}
            keyExtractor={({ chainId }) => String(chainId)}
            keyboardShouldPersistTaps="handled"
            renderItem={({ item: { chainId, name, isRpcUrlValid } }) => (
              <CustomNetworkListItem
                coinType={getCustomEvmCoinTypeByChainId(chainId)}
                name={name}
                chainId={chainId}
                rpcUrlWarningIsVisible={!isRpcUrlValid}
                onPressEdit={handleEditNetwork}
                onPressDelete={handleDeleteNetwork}
              />
            )}
            ListEmptyComponent={
              <SearchResultEmptyView
                titleKey="AddCoin_des_noMatchingResult"
                descriptionKey="customNetwork_des_searchAgain"
                btnTextKey="addNetwork_title"
                onPressButton={handleAddNetwork}
              />
            }
          />
        </>
      )}
    </BackgroundSafeAreaView>
  );
}

const useStyles = makeStyles(() => ({
  empty: { flex: 1, justifyContent: 'center' },
  search: { paddingHorizontal: edge.card, paddingVertical: space.s },
}));
