/*
 * Draws the square picture of an NFT or a collection, and the marks that lie over it. The
 * container takes a list of addresses in order of preference and moves on to the next one when an
 * image fails to load. The marks for copies and videos are passed in as children and position
 * themselves absolutely within its frame.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { type NFTItem, NFTTokenType } from '@/state/nft';
import { Icon } from '@/ui/icon/Icon';
import { CachedImage } from '@/ui/image/CachedImage';
import { isSafeImageUrl } from '@/ui/image/safeImageUrl';
import { useImageSource } from '@/ui/image/useImageSource';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  /** Untrusted URLs. The first one that can be shown is used. */
  urls: readonly (string | undefined)[];
  /**
   * Sets the width only. The height follows from the frame's aspect ratio of 1.
   */
  size: number | '100%';
  children?: ReactNode;
}

/** The image of an NFT, with a placeholder while it loads. */
export function NFTMediaContainer({ urls, size, children }: Props) {
  const styles = useStyles();
  // Remembers addresses and not positions, so the entries stay right if `urls` changes its order.
  // Nothing is removed, so a failed address isn't tried again until the component is mounted anew.
  const [failed, setFailed] = useState<readonly string[]>([]);
  // With three addresses of which the first is refused by `isSafeImageUrl` and the second fails to
  // load, the third is shown. Once none is left, `url` is undefined.
  const url = urls.filter(isSafeImageUrl).find(one => !failed.includes(one));
  const source = useImageSource(url);
  return (
    <View style={[styles.frame, { width: size }]}>
      <CachedImage
        source={source}
        containerStyle={styles.fill}
        style={styles.fill}
        onError={() => url && setFailed(known => [...known, url])}
        defaultImageComponent={
          <View style={styles.empty}>
            <Icon name="image" color="text3" />
          </View>
        }
      />
      {children}
    </View>
  );
}

/** The number of copies. Hidden for NFTs that exist only once. */
export function NFTAmount({ tokenType, amount }: Pick<NFTItem, 'tokenType' | 'amount'>) {
  const styles = useStyles();
  // The negated comparison also hides an amount that isn't a number, because `NaN > 1` is false;
  // `<= 1` would let it through. An amount of 1 shows nothing, one of 3 shows ×3.
  if (tokenType !== NFTTokenType.ERC1155 || !(Number(amount) > 1)) return null;
  return (
    <Text variant="label" color="text1" style={styles.amount}>
      ×{amount}
    </Text>
  );
}

/** Videos also have a preview image. */
export const isFilm = ({ contentType }: Pick<NFTItem, 'contentType'>): boolean =>
  contentType.startsWith('video/');

/** Marks an image that is the preview of a video. */
export function FilmMark({ size = 28 }: { size?: number }) {
  return (
    <View style={[useStyles().film, { width: size, height: size }]}>
      <Icon name="play" size={size / 2} />
    </View>
  );
}

/**
 * The frame clips its content to the rounded corners. The amount sits at the top start and the
 * film mark at the bottom end, so both fit on one image.
 */
const useStyles = makeStyles(({ colors }) => ({
  frame: { aspectRatio: 1, borderRadius: corner.input, overflow: 'hidden', backgroundColor: colors.surface3 },
  fill: { width: '100%', height: '100%' },
  empty: { width: '100%', height: '100%', alignItems: 'center', justifyContent: 'center' },
  amount: {
    position: 'absolute',
    top: space.xs,
    start: space.xs,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: corner.tick,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  film: {
    position: 'absolute',
    bottom: space.xs,
    end: space.xs,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface,
  },
}));
