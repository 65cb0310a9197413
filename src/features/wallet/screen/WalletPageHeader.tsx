/*
 * Stacks the total, the action buttons and the banners above the tab bar. `ScrollingTabBar`
 * measures them as one block, and that height is the offset beyond which `StickyTabs` shows its
 * copy, so whatever should scroll away before the bar belongs inside.
 */
import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PromotionBannerContainer } from '@/features/banners/PromotionBannerContainer';
import { SwapPromotionContainer } from '@/features/banners/SwapPromotionContainer';
import { edge, space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';
import { CTAStackView } from '../actions/CTAStackView';
import { TotalAssetsContainer } from '../totals/TotalAssetsContainer';
import { TotalSkeleton } from './HomeSkeleton';
import { ScrollingTabBar } from './StickyTabs';

/**
 * `children` is left out because this component supplies them. All but `isUnknown` is passed on to
 * the tab bar.
 */
type Props = { isUnknown: boolean } & Omit<ComponentProps<typeof ScrollingTabBar>, 'children'>;

/** The part above the list that scrolls with it, on every tab. Memoised to render only for its own data. */
export const WalletPageHeader = memo(function WalletPageHeader({ isUnknown, ...bar }: Props) {
  return (
    <ScrollingTabBar {...bar}>
      <View {...useFreeOfToasts()} style={styles.totals}>
        {isUnknown ? <TotalSkeleton /> : <TotalAssetsContainer />}
      </View>
      <CTAStackView />
      <SwapPromotionContainer />
      <PromotionBannerContainer />
    </ScrollingTabBar>
  );
});

const styles = StyleSheet.create({ totals: { paddingHorizontal: edge.text, paddingTop: space.s } });
