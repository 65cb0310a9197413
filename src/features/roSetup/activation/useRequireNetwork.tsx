/*
 * Checks on request whether the network can be reached, and shows an alert if it can't. The hook
 * and the alert component share one ref: a page must render FirmwareUpdateNoNetworkAlert with the
 * hook's alertControllerRef, or a missing network is only visible in the returned value.
 */
import type { RefObject } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { network } from '@/platform/network';
import { Alert, type AlertController, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** Updates need a network. Without one, this shows an alert. */
export function useRequireNetwork() {
  const alertControllerRef = useAlertControllerRef();
  const requireNetwork = async (): Promise<boolean> => {
    const isConnected = await network.isReachable().catch(error => {
      SentryWrapper.reportError(error, { domain: SentryDomain.FirmwareUpdate, caller: 'useRequireNetwork' });
      // If the check itself fails, the update isn't blocked.
      return true;
    });
    // Callers must still stop on false, because the alert doesn't hold them up.
    if (!isConnected) alertControllerRef.current?.showAlert();
    return isConnected;
  };
  return { requireNetwork, alertControllerRef };
}

export function FirmwareUpdateNoNetworkAlert({
  alertControllerRef,
}: {
  alertControllerRef: RefObject<AlertController | undefined>;
}) {
  const { t } = useTranslation();
  return (
    <Alert
      alertControllerRef={alertControllerRef}
      title={t('setupRoFwUpdate_alert_title_noNetwork')}
      message={t('setupRoFwUpdate_alert_des_noNetwork')}
      centerButtonText={t('cmm_gotIt')}
      onCenterButtonClicked={() => alertControllerRef.current?.dismissAlert()}
    />
  );
}
