/*
 * Adds, removes and recognises the platform prefix of a phone's name. A single map serves both
 * directions, so a name that was prefixed here can be read back here.
 */
import { deviceFacts } from '@/platform/device';

/** Cards store the names of paired phones with a prefix for the platform, which isn't shown. */
export const DEVICE_NAME_PREFIX_ANDROID = '@a ';
export const DEVICE_NAME_PREFIX_IOS = '@i ';

const prefixes = new Map<string, string>([
  ['android', DEVICE_NAME_PREFIX_ANDROID],
  ['ios', DEVICE_NAME_PREFIX_IOS],
]);

const prefixed = (name: string) => [...prefixes].find(([, prefix]) => name.startsWith(prefix));

export const DeviceNameUtil = {
  toPrefix: (platform = 'android'): string | undefined => prefixes.get(platform),

  addPlatformPrefix(name: string, platform: string = deviceFacts.platform): string {
    const prefix = prefixes.get(platform) ?? '';
    return name.startsWith(prefix) ? name : prefix + name;
  },

  removePlatformPrefix: (name: string): string => name.slice(prefixed(name)?.[1].length ?? 0),

  parsePlatform: (name: string): string | undefined => prefixed(name)?.[0],
};
