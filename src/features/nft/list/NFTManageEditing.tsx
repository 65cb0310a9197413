/*
 * Shows the NFT collections of one address at a time and lets the user change that address, sort
 * or hide collections and open single NFTs. Collections come from useNFTCollectionsUseCase, are
 * copied and sorted into rows, and each row is drawn with its expanded and hidden state. Choices
 * that outlast the page (sort type, hidden collections, current address) are dispatched with the
 * card ID and not kept here, while open sheets and toggled rows are local state and are lost when
 * the page closes.
 */
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/features/navigation/hooks';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import { useFindAddressEntity } from '@/features/sign/confirmation/details/usePrepDetailItems';
import { ActionEventName } from '@/services/tracking/eventNames.table';
import { pageOf } from '@/services/tracking/pages';
import { getEventTracker } from '@/services/tracking/trackers';
import { useCardIdV2 } from '@/state/currentCard';
import {
  type NFTCollection,
  NFTSortType,
  NFTSupportedNetworks,
  nftActions,
  useDispatchNFTCollectionHidden,
  useHiddenNFTContracts,
  useNFTSortType,
} from '@/state/nft';
import { getStore } from '@/state/store';
import {
  type AddressPickerController,
  SelectAddressModalContainer,
} from '@/ui/addressPicker/SelectAddressModalContainer';
import { IconButton } from '@/ui/button/IconButton';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { ListPage } from '@/ui/list/ListPage';
import { SortOptionSheet } from '@/ui/modal/SortOptionSheet';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { IntroduceSupportedChainModal } from '@/ui/supportedChains/IntroduceSupportedChainModal';
import { EndsText } from '@/ui/text/EndsText';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { useToggleSet } from '@/utils/hooks/useToggleSet';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { RouteName } from '@/utils/routeName.table';
import { useCurrentUserAccount, useNFTCollectionsUseCase } from '../useNFTCollectionsUseCase';
import { NFTCollectionListItem } from './NFTCollectionListItem';
import { NoNFTs } from './NoNFTs';
import { sortNFTCollections } from './sortNFTCollections';

/**
 * The options of the sort sheet are derived from these keys, so a sort type without a title here
 * can't be chosen.
 */
const SORT_TITLES = {
  [NFTSortType.FLOOR_PRICE_DESC]: 'nftCollections_sort_floorPrice_desc',
  [NFTSortType.FLOOR_PRICE_ASC]: 'nftCollections_sort_floorPrice_asc',
  [NFTSortType.ACQUIRED_AT_DESC]: 'nftCollections_sort_acquiredAt_desc',
} as const;
/**
 * Object.keys is typed as string[], so the cast restores the enum type. It holds as long as
 * SORT_TITLES has nothing but sort types as keys.
 */
const SORT_TYPES = Object.keys(SORT_TITLES) as NFTSortType[];

/** All collections of one address, with their NFTs. */
export function NFTManageEditing() {
  const { t } = useTranslation();
  const cardId = useCardIdV2() ?? '';
  // The route may be opened without parameters. Then `wanted` is undefined, matches no contract
  // address, and no collection is moved to the top or starts expanded.
  const { txCompletedTimestamp, contractAddress: wanted } = useRouteParams(RouteName.NFT_Manage) ?? {};
  const { navigateToNFTDetail } = useWalletPageActions();
  // A return from the send screen brings a new timestamp, which gives the hook a new occasion.
  const { data, loading, error, fetch } = useNFTCollectionsUseCase({ occasion: txCompletedTimestamp });
  const hidden = useHiddenNFTContracts();
  const hide = useDispatchNFTCollectionHidden();
  const sortType = useNFTSortType();
  // Holds the contract addresses whose expansion differs from its default, not those that are
  // expanded.
  const [toggled, toggle] = useToggleSet<string>();
  const [isSortAsked, setIsSortAsked] = useState(false);
  const [isExplained, setIsExplained] = useState(false);

  // Array.sort works in place, so the copy keeps the hook's data in its own order. Missing data
  // stays undefined, which is not the same as an empty list. If b is wanted and a is not, 1 - 0 =
  // 1 puts b first; if neither is, 0 is falsy and the chosen sort type decides.
  const rows = useMemo(
    () =>
      data &&
      [...data].sort(
        (a, b) =>
          // The collection that the user has pressed is expanded and comes first.
          Number(b.contractAddress === wanted) - Number(a.contractAddress === wanted) ||
          sortNFTCollections(sortType, a, b),
      ),
    [data, sortType, wanted],
  );
  // The inequality flips the default: the wanted row is expanded at first (true !== false) and
  // collapsed after a press (true !== true), while another row is collapsed until a press (false
  // !== true). `toggled` and `hidden` must stay among the dependencies, or rows would keep showing
  // their earlier state.
  const rowRenderer = useCallback(
    ({ item }: { item: NFTCollection }) => (
      <NFTCollectionListItem
        collection={item}
        isExpanded={(item.contractAddress === wanted) !== toggled.has(item.contractAddress)}
        onToggle={() => toggle(item.contractAddress)}
        isHidden={!!hidden[item.contractAddress]}
        onPressNFT={({ tokenId }) => {
          // A token ID alone identifies nothing, as contracts number their tokens independently.
          // The collection adds the coin and the contract.
          const { coinType, contractAddress } = item;
          navigateToNFTDetail({ coinType, contractAddress, tokenId });
        }}
        onHide={isHidden => hide({ cardId, contractAddress: item.contractAddress, isHidden })}
      />
    ),
    [hidden, hide, cardId, navigateToNFTDetail, wanted, toggled, toggle],
  );
  // Choosing a sort type only dispatches. The new value comes back through useNFTSortType, which
  // sorts the rows again and marks the selected option.
  return (
    <>
      <ListPage
        titleKey="nftManage_title"
        headerEnd={
          <IconButton
            icon="circle-question-mark"
            label={t('aboutNft_title')}
            onPress={() => setIsExplained(true)}
          />
        }
        task={{ data: rows, loading, error, fetch }}
        rowRenderer={rowRenderer}
        empty={<NoNFTs isManaged />}
      >
        <View style={styles.actions}>
          <NetworkAddressSelectorContainer />
          <IconButton
            icon="arrow-up-down"
            label={t('selectSorting_title')}
            onPress={() => setIsSortAsked(true)}
          />
        </View>
      </ListPage>
      <SortOptionSheet
        title={t('selectSorting_title')}
        visible={isSortAsked}
        onClose={() => setIsSortAsked(false)}
        items={SORT_TYPES.map(value => ({ value, title: t(SORT_TITLES[value]) }))}
        selectedValue={sortType}
        onSelect={chosen => getStore().dispatch(nftActions.sortTypeChanged({ cardId, sortType: chosen }))}
      />
      <IntroduceSupportedChainModal
        visible={isExplained}
        setVisible={setIsExplained}
        title={t('aboutNft_title')}
        description={t('aboutNft_des')}
        supportedChains={NFTSupportedNetworks}
        developingChains={[]}
      />
    </>
  );
}

/** Selects the address whose NFTs are shown. */
function NetworkAddressSelectorContainer() {
  const { t } = useTranslation();
  const cardId = useCardIdV2() ?? '';
  const { coinType, wallet, current } = useCurrentUserAccount();
  const { label } = useFindAddressEntity(coinType, current?.address ?? '');
  const picker = useVoidableRef<AddressPickerController>();
  // This return has to follow the hooks, which must run in the same order on each render. The
  // empty view takes the same space as the selector, so the sort button doesn't move when the
  // account becomes known.
  if (!wallet || !current) return <View style={styles.fill} />;
  const choose = (address: string) => {
    // The same hex address can be written in mixed or lower case, so "0xAB" and "0xab" count as
    // equal. Picking the current address again is neither tracked nor dispatched.
    if (address.toLowerCase() === current.address.toLowerCase()) return;
    getEventTracker().track({
      name: ActionEventName.NFT_SWITCH_ADDRESS,
      properties: { current_page: pageOf(RouteName.NFT_Manage) },
    });
    getStore().dispatch(nftActions.currentUserAddressChanged({ cardId, address }));
  };
  // A press does nothing as long as the modal has not put its controller into `picker`.
  return (
    <>
      <Touchable
        aria-label={`${t('select_address')}: ${toListText([label, shortenAddress(current.address)])}`}
        style={styles.fill}
        onPress={() => picker.current?.openModal()}
      >
        <Text variant="supportStrong" numberOfLines={1}>
          {label}
        </Text>
        <EndsText variant="support" color="text3" text={shortenAddress(current.address)} />
      </Touchable>
      <SelectAddressModalContainer
        wallet={wallet}
        selectedAddress={current}
        setSelectedAddress={({ address }) => choose(address)}
        modalControllerRef={picker}
        titleI18nKey="select_address"
        autoCloseWhenPressItem
      />
    </>
  );
}

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: edge.text,
    paddingBottom: space.s,
  },
  fill: { flex: 1 },
});
