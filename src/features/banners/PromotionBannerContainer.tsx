/*
 * Ties one dated promotion to the shared banner view. The use case receives the period, the link
 * and the card flows and answers whether to show it, while closing it dispatches a dismissal.
 */
import { CardPicture } from 'card/connection/CardPicture';
import { useDispatch } from 'react-redux';
import { featureVersionActions } from '@/state/featureVersion';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { QDFlowType } from '@/utils/cardId';
import { PromotionBannerView } from './PromotionBannerView';
import { usePromotionBannerUseCase } from './usePromotionBannerUseCase';

/**
 * Visibility and dismissal must use this same ID, or closing the banner would not hide it.
 */
const BANNER_ID = '2026_MtoRo';
/**
 * Kept outside the component so that each render passes the identical array.
 */
const FOR_M_CARDS = [QDFlowType.QDMFlow];

/** Offers owners of an M card an upgrade to a Ro card. */
export function PromotionBannerContainer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { promotionVisible, openBannerLink } = usePromotionBannerUseCase({
    bannerId: BANNER_ID,
    promotionUrl: t('wallet_btn_exchangeMforRo_link'),
    startDateStr: '2026-03-20T00:00:00Z',
    endDateStr: '2026-05-31T23:59:59Z',
    flowTypes: FOR_M_CARDS,
  });
  if (!promotionVisible) return null;
  return (
    <PromotionBannerView
      text={t('wallet_des_exchangeMforRo')}
      buttonText={t('wallet_btn_exchangeMforRo')}
      image={<CardPicture width={56} height={90} />}
      onClose={() => dispatch(featureVersionActions.promotionBannerDismissed(BANNER_ID))}
      onButtonClicked={openBannerLink}
    />
  );
}
