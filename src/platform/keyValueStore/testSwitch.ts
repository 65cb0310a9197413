/**
 * Switches for testers. Releases ignore them: if a release replaces a test build, the stored switches couldn't be
 * turned off any more.
 */
import { Config } from '@/platform/config/config';
import { getMmkv } from '.';
import { useStoredSwitch } from './useStoredValue';

export const isTestSwitchOn = (key: string): boolean =>
  Config.isTestingEnabled() && getMmkv().getBoolean(key) === true;

export const useTestSwitch = (key: string): boolean => useStoredSwitch(key) && Config.isTestingEnabled();
