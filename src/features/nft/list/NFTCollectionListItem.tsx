/*
 * Draws a collection as a card: a row with image, name, amount and floor price, and below it a
 * grid of its NFTs while it is expanded. Whether it is expanded or hidden is decided by the
 * parent; presses are only reported through the callbacks, and the card changes when new props
 * arrive. A collapsed card mounts none of its NFT tiles, so their images aren't requested.
 */
import { View } from 'react-native';
import type { NFTCollection, NFTItem } from '@/state/nft';
import { IconButton } from '@/ui/button/IconButton';
import { AnimatedChevron } from '@/ui/collapse/AnimatedChevron';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { stringToLocalForDisplay } from '@/ui/numbers/localNumbers';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { cutTooLongDecimal, readDecimal } from '@/utils/amounts';
import { FilmMark, isFilm, NFTAmount, NFTMediaContainer } from '../NFTMediaContainer';
import { nameOf } from './sortNFTCollections';

/**
 * Both the limit and the text that is shown below it. A number under 0.000001 would print with an
 * exponent, as in `<1e-7`.
 */
const SMALLEST = 0.0001;

/** In the network's main coin. Undefined if none is for sale. */
function getDisplayFloorPrice(floorPrice: string | undefined): string | undefined {
  // A missing price ends here, and the row then has no price line.
  const price = readDecimal(floorPrice);
  if (!price) return undefined;
  // A price of 0.00005 gives `<0.0001`. One of exactly 0.0001 isn't below the limit, so it is cut
  // and formatted like larger ones. The comparison comes first, because cutting a tiny price could
  // leave nothing but zeros.
  return price.lt(SMALLEST) ? `<${SMALLEST}` : stringToLocalForDisplay(cutTooLongDecimal(price.toFixed(), 5));
}

interface Props {
  collection: NFTCollection;
  /**
   * Owned by the parent, which has to change it in `onToggle`; the card has no state to fall back
   * on.
   */
  isExpanded: boolean;
  onToggle: () => void;
  isHidden: boolean;
  onPressNFT: (nft: NFTItem) => void;
  /**
   * Receives the state that is wanted, not the present one: pressing the eye of a hidden
   * collection calls it with `false`.
   */
  onHide: (isHidden: boolean) => void;
}

/** A collection that expands to show its NFTs. */
export function NFTCollectionListItem({
  collection,
  isExpanded,
  onToggle,
  isHidden,
  onPressNFT,
  onHide,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  // `nfts` serves both the grid and the icon. If the collection's own image can't be shown, the
  // icon tries one picture per NFT: its thumbnail, or its full image if the thumbnail is empty.
  const { imageUrl, floorPrice, amount, nfts, contractAddress } = collection;
  const price = getDisplayFloorPrice(floorPrice);
  return (
    <View style={styles.card}>
      <Row
        cutsTitle
        icon={
          <NFTMediaContainer
            size={56}
            urls={[imageUrl, ...nfts.map(nft => nft.thumbnailUrl || nft.imageUrl)]}
          />
        }
        title={
          <Text variant="bodyStrong" numberOfLines={1} ellipsizeMode="middle">
            {nameOf(collection)}
          </Text>
        }
        value={
          <Text variant="support" color="text3" numeric>
            {amount}
          </Text>
        }
        detail={!!price && t('nft_des_floorPrice', { price })}
        end={<AnimatedChevron isExpanded={isExpanded} />}
        buttons={
          <IconButton
            icon={isHidden ? 'eye-off' : 'eye'}
            color="text3"
            label={t(isHidden ? 'nft_btn_show' : 'nft_btn_hide', { name: nameOf(collection) })}
            isLast
            onPress={() => onHide(!isHidden)}
          />
        }
        isFaded={isHidden}
        aria-expanded={isExpanded}
        inset={space.s}
        testID={`nft_open_${contractAddress}`}
        onPress={onToggle}
      />
      {isExpanded && (
        <View style={styles.pieces}>
          {nfts.map(nft => (
            <Touchable
              key={nft.tokenId}
              style={styles.piece}
              testID={`nft_${nft.tokenId}`}
              onPress={() => onPressNFT(nft)}
            >
              <NFTMediaContainer size="100%" urls={[nft.thumbnailUrl, nft.imageUrl]}>
                <NFTAmount {...nft} />
                {isFilm(nft) && <FilmMark />}
              </NFTMediaContainer>
              <Text variant="support" numberOfLines={1}>
                {nft.name || `#${nft.tokenId}`}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Two pieces of 50% fill a line exactly. The space between them is therefore padding inside the
 * pieces: a `gap` would make the two wider than the line and wrap the grid to a single column.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    marginHorizontal: edge.card,
    marginBottom: space.s,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  pieces: { flexDirection: 'row', flexWrap: 'wrap', padding: space.xs },
  piece: { width: '50%', gap: space.xxs, padding: space.xxs },
}));
