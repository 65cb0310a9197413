import { useGoBack } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';

/** Shown if an NFT is no longer in the wallet. */
export function NFTGone() {
  const { t } = useTranslation();
  return (
    <EmptyState
      icon="image"
      title={t('nft_gone_title')}
      description={t('nft_gone_des')}
      buttonText={t('btn_back')}
      onPress={useGoBack()}
    />
  );
}
