import { type ComponentProps, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { PromotionBannerContainer } from '@/features/banners/PromotionBannerContainer';
import { SwapPromotionContainer } from '@/features/banners/SwapPromotionContainer';
import { WalletAnnouncementsContainer } from '@/features/banners/WalletAnnouncementsContainer';
import { useIsAddCoinHintVisible } from '@/services/wallets/addCoinHint';
import { useCardIdV2 } from '@/state/currentCard';
import { edge, space } from '@/ui/theme/scale';
import { useFreeOfToasts } from '@/ui/toast/titlePlace';
import { CTAStackView } from '../actions/CTAStackView';
import { TotalAssetsContainer } from '../totals/TotalAssetsContainer';
import { TotalSkeleton } from './HomeSkeleton';
import { ScrollingTabBar } from './StickyTabs';

type Props = { isUnknown: boolean } & Omit<ComponentProps<typeof ScrollingTabBar>, 'children'>;

/** What scrolls above the list of each tab. It draws itself anew only for what it shows. */
export const WalletPageHeader = memo(function WalletPageHeader({ isUnknown, ...bar }: Props) {
  const isHintDue = useIsAddCoinHintVisible(useCardIdV2());
  return (
    <ScrollingTabBar {...bar}>
      <View {...useFreeOfToasts()} style={styles.totals}>
        {isUnknown ? <TotalSkeleton /> : <TotalAssetsContainer />}
      </View>
      <CTAStackView />
      <SwapPromotionContainer />
      <PromotionBannerContainer />
      {/* The coins come after both: one invitation at a time. */}
      {!isHintDue && <WalletAnnouncementsContainer />}
    </ScrollingTabBar>
  );
});

const styles = StyleSheet.create({ totals: { paddingHorizontal: edge.text, paddingTop: space.s } });
