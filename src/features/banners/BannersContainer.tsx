/*
 * Loads the banners of the explore page and shows them as a carousel that turns its own pages.
 * Stored banners are filtered for the current wallet and mapped to plain display data, while a
 * request on mount replaces the stored ones. A press travels back by banner name, and the
 * navigation hook looks the full banner up again. Placeholder, carousel and pictures derive their
 * height from the same width and ratio, so the layout keeps its size as one gives way to the
 * other.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { getLanguageCode } from '@/platform/locale/languageCode';
import { BannerType } from '@/services/banners/banner';
import { getBannerService } from '@/services/banners/bannerService';
import { useTypedSelector } from '@/state/hooks';
import type { Banner } from '@/state/market';
import { selectMarketBanners, useDispatchBannersLoaded } from '@/state/market';
import { CachedImage } from '@/ui/image/CachedImage';
import { PagedTabs } from '@/ui/tabs/PagedTabs';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { useMountEffect } from '@/utils/hooks/lifecycle';
import { useBannersForMe, useOpenBanner } from './bannerHooks';
import { describeBanner } from './bannerNavigator';

/** The banner images have this ratio and fill the width. */
const ITEM_RATIO = 152 / 382;
/**
 * The wait for each page, not a fixed beat: any page change starts it again, so a page reached by
 * swiping also stays for the full time.
 */
const NEXT_AFTER_MS = 2500;

/**
 * The window width less the card margin on both sides. Multiplied by ITEM_RATIO it gives the
 * height: a width of 382 leads to 152.
 */
const useBannerWidth = () => useWindowDimensions().width - 2 * edge.card;

interface ExploreBanner {
  name: string;
  description: string;
  imageUrl: string;
}

/**
 * A missing image URL becomes an empty string, which Picture treats as a failed image, so the
 * description is displayed instead.
 */
const UiMarketBannerMapper = {
  map: (banners: readonly Banner[]): ExploreBanner[] =>
    banners.map(banner => ({
      name: banner.name,
      description: describeBanner(banner),
      imageUrl: banner.imageUrl ?? '',
    })),
};

/** The stored banners are shown until new ones are loaded. */
function useLoadMarketBannerUseCase() {
  const stored = useTypedSelector(selectMarketBanners);
  const bannersLoaded = useDispatchBannersLoaded();
  // Starts as true because the first render comes before the mount effect. With false, nothing
  // would be reserved in that render and the content below would jump.
  const [loading, setLoading] = useState(true);
  const banners = useBannersForMe(stored);
  return {
    uiBanners: useMemo(() => UiMarketBannerMapper.map(banners), [banners]),
    loading,
    async loadBanners() {
      setLoading(true);
      const { success, results } = await getBannerService().getBannerNews({ language: getLanguageCode() });
      // An unsuccessful or empty reply leaves the stored banners untouched, so the page keeps what
      // it had.
      if (success && results.length) bannersLoaded(results);
      setLoading(false);
    },
    onPressBanner: useOpenBanner(BannerType.EXPLOR_BANNER, banners),
  };
}

/** Banners on the explore page. Empty if there are none. */
export function BannersContainer() {
  const { uiBanners, loading, loadBanners, onPressBanner } = useLoadMarketBannerUseCase();
  const width = useBannerWidth();
  useMountEffect(() => void loadBanners());
  // Reserve the space until the first response, so that the content below doesn't jump.
  if (!uiBanners.length) return loading && <View style={{ height: width * ITEM_RATIO }} />;
  return <BannerCarouselView banners={uiBanners} onPressBannerItem={onPressBanner} />;
}

interface CarouselProps {
  banners: readonly ExploreBanner[];
  onPressBannerItem: (name: string) => void;
}

function BannerCarouselView({ banners, onPressBannerItem }: CarouselProps) {
  const styles = useStyles();
  const width = useBannerWidth();
  const [scrolledTo, setScrolledTo] = useState(0);
  // The list can shrink when new banners arrive. If page 4 was showing and only 3 banners remain,
  // min(4, 2) selects the last one.
  const page = Math.min(scrolledTo, banners.length - 1);
  const isCalm = useReducedMotion();
  const isFocused = useIsFocused();
  const [isHeld, setIsHeld] = useState(false);
  const hold = () => setIsHeld(true);
  const release = () => setIsHeld(false);
  // Pages turn by themselves only if motion is allowed, the screen has focus, no finger holds the
  // banners and there is a second page to go to.
  const isStill = isCalm || !isFocused || isHeld || banners.length < 2;
  // Each run sets a single timeout. Turning the page changes a dependency, which runs the effect
  // again and so keeps the carousel going. The remainder wraps the end around: with 3 banners,
  // page 2 leads to (2 + 1) % 3 = 0. The cleanup drops the pending turn as soon as the banners are
  // held or the screen loses focus, and the full wait begins anew afterwards.
  useEffect(() => {
    if (isStill) return;
    const timer = setTimeout(() => setScrolledTo((page + 1) % banners.length), NEXT_AFTER_MS);
    return () => clearTimeout(timer);
  }, [isStill, page, banners.length]);
  return (
    <View
      style={{ height: width * ITEM_RATIO }}
      testID="marketplace_banner_view"
      onTouchStart={hold}
      onTouchEnd={release}
      onTouchCancel={release}
    >
      <PagedTabs
        index={page}
        onIndexChange={setScrolledTo}
        // The touch is cancelled as soon as the finger moves the banners.
        onScrollBeginDrag={hold}
        onScrollEndDrag={release}
      >
        {banners.map(({ name, description, imageUrl }) => (
          <Touchable
            key={name}
            aria-label={description}
            testID={`marketplace_banner_item_${imageUrl}`}
            style={styles.item}
            onPress={() => onPressBannerItem(name)}
          >
            <Picture imageUrl={imageUrl} description={description} width={width} />
          </Touchable>
        ))}
      </PagedTabs>
      {banners.length > 1 && (
        <View style={styles.dots} pointerEvents="none" aria-hidden>
          {banners.map(({ name }, index) => (
            <View key={name} style={[styles.dot, index === page && styles.activeDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

/** If the picture can't be loaded, the description stands in its place. */
function Picture({ imageUrl, description, width }: Omit<ExploreBanner, 'name'> & { width: number }) {
  const styles = useStyles();
  // Without a URL the image counts as failed from the first render, so the description doesn't
  // depend on an error event.
  const [hasFailed, setHasFailed] = useState(!imageUrl);
  return (
    <CachedImage
      source={{ uri: imageUrl }}
      style={{ width, height: width * ITEM_RATIO }}
      containerStyle={styles.picture}
      defaultImageComponent={hasFailed ? <Text variant="title">{description}</Text> : undefined}
      onError={() => setHasFailed(true)}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  item: { paddingHorizontal: edge.card },
  picture: { borderRadius: corner.card, overflow: 'hidden', backgroundColor: colors.surface3 },
  dots: {
    position: 'absolute',
    bottom: space.xs,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: space.xxs,
  },
  dot: { width: 6, height: 6, borderRadius: corner.round, backgroundColor: colors.secondary },
  activeDot: { backgroundColor: colors.primary },
}));
