import { useEffect, useRef } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import { SECOND } from '@/utils/time';

/** Backends list a payment some seconds after the balance has it. */
const LISTED_AFTER_MS = 5 * SECOND;

/** Whatever changes a balance belongs into the list of payments, which then follows by itself. */
export function useFetchOnceListed(addresses: readonly AddressEntity[], fetch: () => Promise<unknown>): void {
  // Until a new address is asked for, it counts as empty.
  const balances = addresses.map(({ keyId, balance }) => `${keyId} ${balance || 0}`).join();
  const listed = useRef(balances);
  useEffect(() => {
    if (balances === listed.current) return undefined;
    const timer = setTimeout(() => {
      listed.current = balances;
      void fetch();
    }, LISTED_AFTER_MS);
    return () => clearTimeout(timer);
  }, [balances, fetch]);
}
