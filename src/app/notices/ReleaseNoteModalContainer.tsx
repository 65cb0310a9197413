/*
 * Shows the release notes as a Markdown list in a text sheet. Its visibility comes from the
 * pending notice, to which a remote feature flag is passed.
 */
import { TextSheet } from '@/app/alerts/TextSheet';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { FeatureKey, useFeatureOn } from '@/state/remoteConfig';
import { PendingWalletModalId } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { CardTypeMapper } from '@/utils/cardId';
import { usePendingNotice } from './usePendingNotice';

export function ReleaseNoteModalContainer() {
  const { t } = useTranslation();
  // Only these can be set up without a phrase that somebody has read.
  const hasRoCard = useOnboardedCards().some(({ cardId }) => CardTypeMapper.isRoCard(cardId));
  const isAllowed = useFeatureOn(FeatureKey.FeaturesOnAfterAppReview);
  // Only `done` ends this notice; this component stores nothing itself.
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.ReleaseNoteModal, isAllowed);
  const notes = [
    t('releaseNote_des_phrase'),
    ...(hasRoCard ? [t('releaseNote_des_cards')] : []),
    t('releaseNote_des_lock'),
  ];
  // Each note becomes one list item: three with a matching card, otherwise two.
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
