import { TextSheet } from '@/app/alerts/TextSheet';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { PendingWalletModalId } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { usePendingNotice } from './usePendingNotice';

export function ReleaseNoteModalContainer() {
  const { t } = useTranslation();
  const isAllowed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.ReleaseNoteModal, isAllowed);
  return (
    <TextSheet
      visible={isVisible}
      title={t('releaseNote_title')}
      markdownText={t('releaseNote_desMarkdown')}
      buttonKey="cmm_gotIt"
      buttonTestId={CommonTestIds.release_note_ok_btn}
      onDone={done}
    />
  );
}
