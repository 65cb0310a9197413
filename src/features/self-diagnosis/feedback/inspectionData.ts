import { useMemo } from 'react';
import { deviceFacts } from '@/platform/device';
import { useTypedSelector } from '@/state/hooks';
import type { RootState } from '@/state/store';
import { maskUrlsDeep } from '@/utils/maskUrl';

export interface InspectionData {
  userInfo: { email?: string; cardId?: string; customerName?: string; message?: string };
  [fact: string]: unknown;
}

type DomainState = RootState['domain'];

const INSPECTED: readonly string[] = [
  'persistedCard',
  'persistedVirtualCard',
  'wallet',
  'address',
  'setting',
  'remoteConfig',
  'staking',
  'customEvm',
] satisfies (keyof DomainState)[];

export type ReduxData = { key: string; value: unknown }[];

export const useDomainState = (): DomainState => useTypedSelector(state => state.domain);

/** The parts of the stored state that help to find a problem. */
export function useGetReduxInspectionData(state: DomainState): ReduxData {
  return useMemo(
    () =>
      Object.entries(state)
        .filter(([key]) => INSPECTED.includes(key))
        .map(([key, value]) => ({ key, value })),
    [state],
  );
}

/** Technical data about the phone. */
export const describeDevice = () => {
  const { platform, appVersion, buildNumber, isEmulated, deviceName } = deviceFacts;
  return { platform, appVersion, buildNumber, isEmulated, deviceName };
};

/** `extendedKey`, `publicKey`, `apiKey` … */
const KEY_FIELD = /key$/i;

/** Removes keys from reports. An extended public key would reveal all payments of the user. */
export function withoutKeys<T>(value: T): T {
  const text = JSON.stringify(value, (name, field) =>
    KEY_FIELD.test(name) && name !== 'key' && typeof field === 'string' ? '***' : field,
  );
  return maskUrlsDeep(JSON.parse(text));
}
