import { useEffect, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { mayCoverHome } from '@/app/notices/homeArrival';
import { useIsNoticeDue } from '@/app/notices/usePendingNotice';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { useAssetChartHintTargetLayout } from '@/state/flow';
import { DEFAULT_HEADER_HEIGHT } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Overlay } from '@/ui/overlay/Overlay';
import { SpotlightOverlay } from '@/ui/spotlight/SpotlightOverlay';
import { AssetChartHintView } from './AssetChartHintView';

/**
 * React flushes pending renders when a press begins. Without the delay, the hint could appear under the finger and take
 * the press. If the user has moved on by then, it isn't shown.
 */
const COMES_AFTER_MS = 500;

/**
 * Shows a hint once that the time label on the wallet page can be pressed, as soon as the page has measured its
 * position. While the label is scrolled out of view, the hint waits: it would lie above the screen, and only darken it.
 */
export function AssetChartHintOverlayContainer() {
  const { t } = useTranslation();
  const headerEnd = useSafeAreaInsets().top + DEFAULT_HEADER_HEIGHT;
  const measured = useAssetChartHintTargetLayout();
  const layout = measured && measured.pageY >= headerEnd ? measured : undefined;
  const isNoticeDue = useIsNoticeDue();
  const isDue = useNewFeatureHintVisible('Wallet_AssetChartHint') && !isNoticeDue;
  const markSeen = useDispatchNewFeatureHintHidden('Wallet_AssetChartHint');
  const [isVisible, setIsVisible] = useState(false);
  useEffect(() => {
    if (!layout || !isDue) return;
    const timer = setTimeout(() => setIsVisible(mayCoverHome()), COMES_AFTER_MS);
    return () => clearTimeout(timer);
  }, [layout, isDue]);
  if (!layout) {
    // Otherwise it would come back under the finger that scrolls.
    if (isVisible) setIsVisible(false);
    return null;
  }

  const dismiss = () => {
    setIsVisible(false);
    markSeen();
  };
  const spotlight = {
    cx: layout.pageX + layout.width / 2,
    cy: layout.pageY + layout.height / 2,
    radius: Math.max(layout.width, layout.height) / 2 + 10,
  };
  const text = t('wallet_con_des_clickPeriodTagHint');
  return (
    <Overlay
      visible={isVisible}
      label={text}
      backdropOpacity={0}
      onBackdropPress={dismiss}
      onDismissKey={dismiss}
    >
      <SpotlightOverlay {...spotlight} />
      <AssetChartHintView
        {...spotlight}
        onDismiss={dismiss}
        descText={text}
        buttonText={t('cmm_gotIt')}
        buttonTestId="wallet_period_hint_got_it_btn"
      />
    </Overlay>
  );
}
