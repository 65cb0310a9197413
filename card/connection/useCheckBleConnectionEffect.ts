/** For components that manage their own connection, without card sessions. Currently unused. */
import { useEffect } from 'react';
import { getBleService } from '../bluetooth/bleService';

/** Calls back when the connected card disconnects. */
export function useCheckBleConnectionEffect(callback: () => void): void {
  useEffect(() => {
    const service = getBleService();
    service.addOnDisconnectedCallback(callback);
    return () => service.removeOnDisconnectedCallback(callback);
  }, [callback]);
}
