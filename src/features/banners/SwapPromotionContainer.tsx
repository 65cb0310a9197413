/*
 * Presents the swap promotion either as a full card or, when collapsed, as a narrow strip. Both
 * forms share the same text and the same toggle, and only the card's button leads to the promotion
 * page.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { NoticeStrip } from '@/ui/status/NoticeStrip';
import { PromotionBannerView } from './PromotionBannerView';
import { usePromotionSwapBannerUseCase } from './usePromotionSwapBannerUseCase';

export function SwapPromotionContainer() {
  const { t } = useTranslation();
  const { promotionVisible, promotionExpanding, togglePromotionExpanding, navigateToPromotionWebView } =
    usePromotionSwapBannerUseCase();
  if (!promotionVisible) return null;
  const text = t('wallet_des_swapPromo');
  const toggle = () => void togglePromotionExpanding();
  if (!promotionExpanding)
    return (
      <NoticeStrip
        icon="arrow-left-right"
        text={text}
        buttonText={t('wallet_con_btn_more')}
        onPress={toggle}
      />
    );
  // Closing the card doesn't dismiss the promotion: it goes back to the strip, whose button
  // expands it again.
  return (
    <PromotionBannerView
      text={text}
      buttonText={t('wallet_btn_exchangeMforRo')}
      image={<Icon name="arrow-left-right" size={32} color="highlight" />}
      onClose={toggle}
      onButtonClicked={navigateToPromotionWebView}
    />
  );
}
