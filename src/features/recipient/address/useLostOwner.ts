import { useMemo } from 'react';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { type AddressOwner, findAddressOwner } from '@/services/wallets/addressOwner';

/** The user's own wallet with this address, if this phone can't use it any more. */
export function useLostOwner(address = ''): AddressOwner | undefined {
  const cards = useOnboardedCards();
  return useMemo(() => {
    if (!address || !cards.some(({ lostPairing }) => lostPairing)) return undefined;
    const owner = findAddressOwner(address, cards);
    return owner?.isLost ? owner : undefined;
  }, [address, cards]);
}
