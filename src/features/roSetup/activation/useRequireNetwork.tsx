import type { RefObject } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { network } from '@/platform/network';
import { Alert, type AlertController, useAlertControllerRef } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';

/** New firmware comes from the network: says so to who has none. */
export function useRequireNetwork() {
  const alertControllerRef = useAlertControllerRef();
  const requireNetwork = async (): Promise<boolean> => {
    const isConnected = await network.isReachable().catch(error => {
      SentryWrapper.reportError(error, { domain: SentryDomain.FirmwareUpdate, caller: 'useRequireNetwork' });
      // Whoever can't be asked keeps nobody from an update.
      return true;
    });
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
