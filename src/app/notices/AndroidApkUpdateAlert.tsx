import { useCallback } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { openExternalUrl } from '@/platform/links';
import { PendingWalletModalId } from '@/state/wallet';
import { AlertView } from '@/ui/alert/AlertView';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import { CHECK_UPDATE_APK_STORAGE_KEY, getApkDownloadUrl } from './appUpdate';
import { usePendingNotice } from './usePendingNotice';

const readVersion = () => getMmkv().getString(CHECK_UPDATE_APK_STORAGE_KEY);

function openDownload(): void {
  const url = getApkDownloadUrl();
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
  const version = useSubscribedValue(
    readVersion,
    useCallback((listener: () => void) => getMmkv().subscribe(CHECK_UPDATE_APK_STORAGE_KEY, listener), []),
  );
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
