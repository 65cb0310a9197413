/*
 * Describes the browser with constants, except for the version, which is read from app.json.
 */
import app from '../../../app.json';
import type { DeviceFacts } from './deviceFacts';

export const deviceFacts: DeviceFacts = {
  platform: 'web',
  appVersion: app.expo.version,
  buildNumber: '1',
  isEmulated: false,
  deviceName: 'Browser',
  getInstallerName: async () => '',
  isRooted: async () => false,
  isInDeveloperMode: async () => false,
};
