import { useCallback } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Listener } from '@/utils/listeners';

/** What the synchronous store has under a key, kept up to date. `read` must keep its identity between renders. */
export const useStoredValue = <T>(key: string, read: (key: string) => T): T =>
  useSubscribedValue(
    useCallback(() => read(key), [key, read]),
    useCallback((listener: Listener) => getMmkv().subscribe(key, listener), [key]),
  );

const readSwitch = (key: string): boolean => getMmkv().getBoolean(key) === true;

/** A true or false that is off until somebody has turned it on. */
export const useStoredSwitch = (key: string): boolean => useStoredValue(key, readSwitch);
