/*
 * Flips a stored switch, counting a missing value as off, and turns a state into text.
 */
import { getMmkv } from '@/platform/keyValueStore';

export const toggleSwitch = (key: string): void => getMmkv().set(key, getMmkv().getBoolean(key) !== true);

export const toOnOff = (isOn: boolean): string => (isOn ? 'On' : 'Off');
