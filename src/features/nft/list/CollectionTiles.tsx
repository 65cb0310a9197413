/*
 * Lays out one row of collections as tiles of equal width. The caller divides its list into rows
 * and passes at most `columns` collections for each; places left over are filled with empty tiles.
 * A tile without a usable collection image goes on to the thumbnails of its NFTs, then to their
 * full images.
 */
import { StyleSheet, View } from 'react-native';
import type { NFTCollection } from '@/state/nft';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { NFTMediaContainer } from '../NFTMediaContainer';
import { nameOf } from './sortNFTCollections';

interface Props {
  collections: readonly NFTCollection[];
  columns: number;
  onPress: (collection: NFTCollection) => void;
}

/** A row of collections, each with an image, its name and the number of NFTs. */
export function CollectionTiles({ collections, columns, onPress }: Props) {
  // Two collections in three columns give one filler, `free 0`. Without it, the two tiles would
  // stretch to half the row each and no longer line up with the rows above. A full row gets none.
  const free = Array.from({ length: columns - collections.length }, (_, place) => `free ${place}`);
  return (
    <View style={styles.row}>
      {collections.map(collection => (
        <Touchable
          key={collection.contractAddress}
          style={styles.tile}
          onPress={() => onPress(collection)}
          testID={`nft_collection_${collection.contractAddress}`}
        >
          <NFTMediaContainer size="100%" urls={[collection.imageUrl, ...picturesOf(collection)]} />
          <View style={styles.names}>
            <Text variant="supportStrong" numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
              {nameOf(collection)}
            </Text>
            <Text variant="support" color="text3" numeric>
              {collection.amount}
            </Text>
          </View>
        </Touchable>
      ))}
      {free.map(key => (
        <View key={key} style={styles.tile} />
      ))}
    </View>
  );
}

/** Collections without an image show one of their NFTs. */
const picturesOf = ({ nfts }: NFTCollection) => [
  ...nfts.map(({ thumbnailUrl }) => thumbnailUrl),
  ...nfts.map(({ imageUrl }) => imageUrl),
];

/**
 * Real and empty tiles share `tile`, whose `flex: 1` makes them equally wide. In the caption, the
 * name takes the space that the number leaves, so a long name is cut and the number stays visible.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, paddingHorizontal: edge.card, paddingBottom: space.m },
  tile: { flex: 1, gap: space.xs },
  names: { flexDirection: 'row', gap: space.xs, paddingHorizontal: space.xxs },
  name: { flex: 1 },
});
