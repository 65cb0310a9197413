import type { CallAPI } from 'card-sdk/ota/service';
import { deviceFacts } from '@/platform/device';

/** Asks the maker's firmware service, which learns what application asks. */
export const callFirmwareService: CallAPI = (url, options) => {
  const { appVersion, platform } = deviceFacts;
  const headers = { ...options.headers, 'User-Agent': `Quendalion/${appVersion} (${platform})` };
  return fetch(url, { ...options, headers });
};
