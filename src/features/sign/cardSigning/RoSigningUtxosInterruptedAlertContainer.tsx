/*
 * Tells the user that signing several inputs was interrupted, and starts the next card session
 * from the alert's button. The parent triggers it through a ref, not a prop: show reports the
 * interruption and then stores the progress, and a stored progress is what makes the alert
 * visible.
 */
import { runAfterNfcModalDismissed } from 'card/nfc/runAfterNfcModalDismissed';
import { type RefObject, useLayoutEffect, useState } from 'react';
import type { RoSigningProgress } from '@/chains/wallet/ro/roResumableSigning';
import type { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';

interface InterruptedAlertController {
  show: (interruption: { progress: RoSigningProgress }) => void;
}

export const useRoSigningUtxosInterruptedAlertControllerRef = () =>
  useVoidableRef<InterruptedAlertController>();

interface Props {
  coinType: CoinType;
  alertControllerRef: RefObject<InterruptedAlertController | undefined>;
  /** Signs the same request again. Existing signatures are kept. */
  onResumeNfcSession: () => void;
}

/** The card was removed between two signatures of one transaction. Shows how many are done, and continues. */
export function RoSigningUtxosInterruptedAlertContainer({
  coinType,
  alertControllerRef,
  onResumeNfcSession,
}: Props) {
  const { t } = useTranslation();
  const [progress, setProgress] = useState<RoSigningProgress>();

  // Has no dependency list, so the controller is replaced after each render and reports the
  // current coinType. A layout effect fills the ref before the parent's ordinary effects can start
  // a tap.
  useLayoutEffect(() => {
    alertControllerRef.current = {
      show({ progress: reached }) {
        SentryWrapper.reportMessage('Ro card signing utxos interrupted', {
          domain: SentryDomain.Transaction,
          caller: 'RoSigningUtxosInterruptedAlertContainer',
          name: 'roCardSigningUtxosInterrupted',
          tags: {
            coin_type: coinType,
            signed_count: reached.signedCount,
            resumed_count: reached.resumedCount,
            total_count: reached.totalCount,
          },
          extras: { elapsed_millis: reached.elapsedMillis },
        });
        // The report is sent at once, but the alert waits until the system's NFC sheet is gone, as
        // the two would otherwise overlap.
        runAfterNfcModalDismissed(() => setProgress(reached));
      },
    };
  });

  const resume = () => {
    // The alert is closed before the new session starts. A further interruption sets the progress
    // again and reopens it with the new numbers.
    setProgress(undefined);
    onResumeNfcSession();
  };

  return (
    <Alert
      isVisible={!!progress}
      message={progress && t('cardError_des_senseInterruptedWithProgress', { ...progress })}
      centerButtonText={t('btn_continue')}
      onCenterButtonClicked={resume}
    />
  );
}
