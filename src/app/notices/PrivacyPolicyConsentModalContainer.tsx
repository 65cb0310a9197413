/*
 * Asks for consent to the privacy policy in a text sheet. Its button stores the current policy
 * version and then ends the notice.
 */
import { TextSheet } from '@/app/alerts/TextSheet';
import { getMmkv } from '@/platform/keyValueStore';
import { PendingWalletModalId } from '@/state/wallet';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonTestIds } from '@/ui/testIds.table';
import { usePendingNotice } from './usePendingNotice';
import {
  CURRENT_PRIVACY_POLICY_VERSION,
  PRIVACY_POLICY_VERSION_KEY,
} from './useRefreshPendingWalletModalsEffect';

export function PrivacyPolicyConsentModalContainer() {
  const { t } = useTranslation();
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.PrivacyPolicyConsentModal);
  return (
    <TextSheet
      visible={isVisible}
      title={t('privacyPolicyConsent_title')}
      markdownText={t('privacyPolicyConsent_desMarkdown', { url: t('cmm_privacyPolicyUrl') })}
      buttonKey="privacyPolicyConsent_btn"
      buttonTestId={CommonTestIds.privacy_policy_confirm_btn}
      onDone={() => {
        // Written before `done`, so that the consent is already on record when anything reacts to
        // the end of the notice. It stores the version and not a mere yes, which lets a newer
        // policy be told apart.
        getMmkv().set(PRIVACY_POLICY_VERSION_KEY, CURRENT_PRIVACY_POLICY_VERSION);
        done();
      }}
    />
  );
}
