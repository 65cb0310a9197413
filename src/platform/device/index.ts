/*
 * Collects facts about the phone from native libraries. The plain values are read once, when the
 * module loads, with fallbacks such as "0.0.0" for a missing version; the functions ask anew at
 * each call.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import { deviceName, isDevice, modelName } from 'expo-device';
import JailMonkey from 'jail-monkey';
import { Platform } from 'react-native';
import { getInstallerPackageName } from 'react-native-device-info';
import type { DeviceFacts } from './deviceFacts';

export const deviceFacts: DeviceFacts = {
  platform: Platform.OS as DeviceFacts['platform'],
  appVersion: nativeApplicationVersion ?? '0.0.0',
  buildNumber: nativeBuildVersion ?? '0',
  isEmulated: !isDevice,
  deviceName: deviceName ?? modelName ?? 'Phone',
  getInstallerName: getInstallerPackageName,
  // The library answers synchronously; `async` makes it the promise that DeviceFacts requires.
  isRooted: async () => JailMonkey.isJailBroken(),
  isInDeveloperMode: () => JailMonkey.isDevelopmentSettingsMode(),
};
