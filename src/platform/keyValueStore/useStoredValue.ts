import { useCallback } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';
import type { Listener } from '@/utils/listeners';

/**
 * The value of a key in the synchronous store. Updates when it changes. `read` must be the same function at each
 * render.
 */
export const useStoredValue = <T>(key: string, read: (key: string) => T): T =>
  useSubscribedValue(
    useCallback(() => read(key), [key, read]),
    useCallback((listener: Listener) => getMmkv().subscribe(key, listener), [key]),
  );

const readSwitch = (key: string): boolean => getMmkv().getBoolean(key) === true;

/** A stored boolean that is false by default. */
export const useStoredSwitch = (key: string): boolean => useStoredValue(key, readSwitch);
