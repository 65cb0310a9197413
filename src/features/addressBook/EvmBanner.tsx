/*
 * Shows a notice about EVM whose button calls the handler passed in.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { NoticeStrip } from '@/ui/status/NoticeStrip';

export function EvmBanner({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <NoticeStrip
      icon="circle-question-mark"
      text={t('whatIsEVM')}
      buttonText={t('btn_seeMore')}
      onPress={onPress}
    />
  );
}
