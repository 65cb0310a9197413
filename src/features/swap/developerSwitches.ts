/** What developers turn on to try the swap screen. Each is a true or false in the synchronous store, and off at first. */
import { useCallback } from 'react';
import { getMmkv } from '@/platform/keyValueStore';
import { useSubscribedValue } from '@/utils/hooks/useSubscribedValue';

/** The button can always be pressed. */
export const SWAP_BUTTON_FORCE_ENABLED_KEY = 'swap.isButtonForceEnabled';
/** Routes can be asked for, and one of them chosen. */
export const SHOW_GET_ROUTE_BLOCK_KEY = 'swap.isRouteBlockShown';
/** Nobody asks the chain whether the payment can go ahead. */
export const SKIP_VALIDATE_TRANSACTION_KEY = 'swap.isValidationSkipped';

export const isSwitchedOn = (key: string): boolean => getMmkv().getBoolean(key) === true;

export const useIsSwitchedOn = (key: string): boolean =>
  useSubscribedValue(
    useCallback(() => isSwitchedOn(key), [key]),
    useCallback((listener: () => void) => getMmkv().subscribe(key, listener), [key]),
  );
