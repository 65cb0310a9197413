/** Updates of the application for phones without an app store. */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { deviceFacts } from '@/platform/device';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getMmkv } from '@/platform/keyValueStore';
import { AxiosFetcher } from '@/services/http/axiosFetcher';
import { readAnswer } from '@/utils/schema';

/** The storage key of the last offered version. */
export const CHECK_UPDATE_APK_STORAGE_KEY = 'CHECK_UPDATE_ANDROID_APK_VERSION';

export const getApkDownloadUrl = () => `${Config.getAppGcsUrl()}/quendalion-app.apk`;

const releaseInfo = v.object({ app_version: v.string() });

export interface AppVersionInfo {
  userCheckedVersion?: string;
  currentVersion: string;
  latestVersion: string;
}

export async function loadAppVersionInfo(): Promise<AppVersionInfo | undefined> {
  try {
    const answer = await new AxiosFetcher(Config.getAppGcsUrl()).get('/quendalion-app-info.json');
    const { app_version: latestVersion } = readAnswer(releaseInfo, answer, 'the release document');
    const info = {
      userCheckedVersion: getMmkv().getString(CHECK_UPDATE_APK_STORAGE_KEY),
      currentVersion: deviceFacts.appVersion,
      latestVersion,
    };
    console.log('loadVersionInfo: result=', JSON.stringify(info, null, 2));
    return info;
  } catch (error) {
    console.log('loadVersionInfo: error=', error);
    SentryWrapper.reportError(error, { domain: SentryDomain.APICall, caller: 'loadAppVersionInfo' });
    return undefined;
  }
}

const VERSION = /^(\d+)\.(\d+)\.(\d+)(-[\w.-]+)?(?:\+[\w.-]+)?$/;

/** A pre-release is older than its release. Two pre-releases of the same release count as equal. */
function isNewer(version: string, than: string): boolean {
  const [parts, others] = [version, than].map(text => {
    const match = VERSION.exec(text);
    if (!match) throw new Error(`No version: ${text}`);
    return [...match.slice(1, 4).map(Number), match[4] ? 0 : 1];
  }) as [number[], number[]];
  const difference = parts.map((part, i) => part - (others[i] ?? 0)).find(part => part !== 0);
  return (difference ?? 0) > 0;
}

/** Whether to offer an update. Each version is offered only once. */
export function checkUpdate({ userCheckedVersion, currentVersion, latestVersion }: AppVersionInfo): boolean {
  try {
    const base =
      userCheckedVersion && isNewer(userCheckedVersion, currentVersion) ? userCheckedVersion : currentVersion;
    return isNewer(latestVersion, base);
  } catch (error) {
    console.log('checkUpdate error', error);
    return false;
  }
}

/** False once the last offered version has been installed. */
export function isOfferedVersionNewer(): boolean {
  const latestVersion = getMmkv().getString(CHECK_UPDATE_APK_STORAGE_KEY);
  return !!latestVersion && checkUpdate({ currentVersion: deviceFacts.appVersion, latestVersion });
}
