/*
 * Offers a newer Android package in an alert. `usePendingNotice` tells whether it is visible, and
 * the version in the title comes from storage. Cancel, update and the back key all end the notice
 * through `done`, but only update opens the download.
 */
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { useStoredValue } from '@/platform/keyValueStore/useStoredValue';
import { openExternalUrl } from '@/platform/links';
import { PendingWalletModalId } from '@/state/wallet';
import { AlertView } from '@/ui/alert/AlertView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CHECK_UPDATE_APK_STORAGE_KEY, getApkDownloadUrl } from './appUpdate';
import { usePendingNotice } from './usePendingNotice';

/**
 * Defined outside the component, so that `useStoredValue` gets the same function on each render.
 */
const readText = (key: string) => getMmkv().getString(key);

function openDownload(): void {
  const url = getApkDownloadUrl();
  // Not awaited, as the alert has been dismissed by then. A failure is reported instead of
  // becoming an unhandled rejection.
  openExternalUrl(url).catch(error =>
    SentryWrapper.reportError(error, {
      domain: SentryDomain.AppCore,
      caller: 'AndroidApkUpdateAlert',
      tags: { url },
    }),
  );
}

export function AndroidApkUpdateAlert() {
  const { t } = useTranslation();
  const { isVisible, done } = usePendingNotice(PendingWalletModalId.AndroidApkUpdateAlert);
  const version = useStoredValue(CHECK_UPDATE_APK_STORAGE_KEY, readText);
  return (
    <AlertView
      visible={isVisible}
      title={t('wallet_con_title_latestVersion', { version })}
      message={t('wallet_con_des_latestVersion')}
      leftButtonText={t('btn_cancel')}
      onLeftButtonClicked={done}
      rightButtonText={t('btn_update')}
      onRightButtonClicked={() => {
        done();
        openDownload();
      }}
      onBackPress={done}
    />
  );
}
