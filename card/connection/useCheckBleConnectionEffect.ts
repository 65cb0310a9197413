/** For views beside the card sessions, which watch their own connection. No view needs it today. */
import { useEffect } from 'react';
import { getBleService } from '../bluetooth/bleService';

/** Calls back when the connected card drops the link. */
export function useCheckBleConnectionEffect(callback: () => void): void {
  useEffect(() => {
    const service = getBleService();
    service.addOnDisconnectedCallback(callback);
    return () => service.removeOnDisconnectedCallback(callback);
  }, [callback]);
}
