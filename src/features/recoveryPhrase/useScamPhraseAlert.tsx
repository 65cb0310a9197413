import { useState } from 'react';
import { FeatureKey, useFeatureFlagArray } from '@/state/remoteConfig';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShortDigest } from '@/utils/accountDigest';
import { SCAM_DIGEST_PREFIXES } from './scamPhrases.table';

/** For all pages that restore a wallet, on the phone or on a card: some phrases are refused, and the user learns why. */
export function useScamPhraseAlert() {
  const { t } = useTranslation();
  const reportedDigests = useFeatureFlagArray<string>(FeatureKey.MaliciousDigests);
  const [isVisible, setIsVisible] = useState(false);

  /** Takes the digest of the phrase's seed. Returns whether the phrase is refused. */
  const refuseScam = (digest: string): boolean => {
    const isScam = [...SCAM_DIGEST_PREFIXES, ...reportedDigests].includes(toShortDigest(digest));
    if (isScam) setIsVisible(true);
    return isScam;
  };

  const scamAlert = (
    <Alert
      isVisible={isVisible}
      title={t('scamPhrase_title')}
      message={t('scamPhrase_des')}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => setIsVisible(false)}
    />
  );

  return { refuseScam, scamAlert };
}
