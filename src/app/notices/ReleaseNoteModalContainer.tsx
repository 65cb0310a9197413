import { TextSheet } from '@/app/alerts/TextSheet';
import { useHasCard } from '@/database/cards/cardHooks';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { PendingWalletModalId } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { usePendingNotice } from './usePendingNotice';

export function ReleaseNoteModalContainer() {
  const { t } = useTranslation();
  const hasCard = useHasCard();
  const isAllowed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.ReleaseNoteModal, isAllowed);
  const notes = [
    t('releaseNote_des_phrase'),
    ...(hasCard ? [t('releaseNote_des_cards')] : []),
    t('releaseNote_des_lock'),
  ];
  return (
    <TextSheet
      visible={isVisible}
      title={t('releaseNote_title')}
      markdownText={notes.map(note => `- ${note}`).join('\n')}
      buttonKey="cmm_gotIt"
      buttonTestId={CommonTestIds.release_note_ok_btn}
      onDone={done}
    />
  );
}
