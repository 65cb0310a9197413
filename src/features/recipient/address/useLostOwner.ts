import { useMemo } from 'react';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import type { CardV2 } from '@/database/cards/cardV2';
import { type AddressOwner, findAddressOwner } from '@/services/wallets/addressOwner';

/** The user's own wallet with this address, if this phone can't use it any more. */
export function findLostOwner(address: string, cards: readonly CardV2[]): AddressOwner | undefined {
  if (!address || !cards.some(({ lostPairing }) => lostPairing)) return undefined;
  const owner = findAddressOwner(address, cards);
  return owner?.isLost ? owner : undefined;
}

export function useLostOwner(address = ''): AddressOwner | undefined {
  const cards = useOnboardedCards();
  return useMemo(() => findLostOwner(address, cards), [address, cards]);
}
