/*
 * Supplies the wallet's NFT tab with its list: hidden collections are removed, the others sorted
 * and cut into rows of tiles, so one list item is a whole row. Pressing a tile opens the manage
 * page with that collection expanded.
 */
import { useCallback, useMemo } from 'react';
import { useWalletPageActions } from '@/features/pageActions/useWalletPageActions';
import type { WalletTabList } from '@/features/wallet/tabs/walletTab';
import { type NFTCollection, useHiddenNFTContracts, useNFTSortType } from '@/state/nft';
import { useNFTCollectionsUseCase } from '../useNFTCollectionsUseCase';
import { CollectionTiles } from './CollectionTiles';
import { NoNFTs } from './NoNFTs';
import { sortNFTCollections } from './sortNFTCollections';

const COLUMNS = 2;

/** The collections of the current address, as tiles. */
export function useNFTList(isFocused: boolean): WalletTabList<NFTCollection[]> {
  const { data, loading, error, fetch } = useNFTCollectionsUseCase({ isShown: isFocused });
  const { navigateToNFTManage } = useWalletPageActions();
  const hidden = useHiddenNFTContracts();
  const sortType = useNFTSortType();

  // filter returns a new array, so sorting in place leaves `data` untouched. Five collections give
  // ceil(5 / 2) = 3 rows, the last with a single tile.
  const rows = useMemo(() => {
    const shown = data
      ?.filter(({ contractAddress }) => !hidden[contractAddress])
      .sort((a, b) => sortNFTCollections(sortType, a, b));
    return (
      shown &&
      Array.from({ length: Math.ceil(shown.length / COLUMNS) }, (_, row) =>
        shown.slice(row * COLUMNS, (row + 1) * COLUMNS),
      )
    );
  }, [data, hidden, sortType]);

  const rowRenderer = useCallback(
    ({ item }: { item: NFTCollection[] }) => (
      <CollectionTiles
        collections={item}
        columns={COLUMNS}
        onPress={({ contractAddress }) => navigateToNFTManage({ contractAddress })}
      />
    ),
    [navigateToNFTManage],
  );
  // If `data` has collections but no rows are left, all of them are hidden, and NoNFTs says so.
  return {
    task: { data: rows, loading, error, fetch },
    rowRenderer,
    // The wrapper drops the caller's arguments, which could otherwise be taken for route
    // parameters.
    onPressManage: () => navigateToNFTManage(),
    empty: <NoNFTs isHidden={!!data?.length} />,
  };
}
