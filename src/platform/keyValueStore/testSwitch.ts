/**
 * What testers have turned on. A release obeys none of it: when it takes the place of a build for testers, their
 * switches are still stored, and nothing is left to turn them off with.
 */
import { Config } from '@/platform/config/config';
import { getMmkv } from '.';
import { useStoredSwitch } from './useStoredValue';

export const isTestSwitchOn = (key: string): boolean =>
  Config.isTestingEnabled() && getMmkv().getBoolean(key) === true;

export const useTestSwitch = (key: string): boolean => useStoredSwitch(key) && Config.isTestingEnabled();
