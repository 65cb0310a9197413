import { getMmkv } from '@/platform/keyValueStore';

/** The opposite of what a developer's switch says now. */
export const toggleSwitch = (key: string): void => getMmkv().set(key, getMmkv().getBoolean(key) !== true);

export const toOnOff = (isOn: boolean): string => (isOn ? 'On' : 'Off');
