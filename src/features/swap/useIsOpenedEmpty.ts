import { useState } from 'react';
import { useIsGuestUseCase } from '@/features/guest/guestContext';
import { useIsWalletEmpty } from '@/services/wallets/useIsWalletEmpty';

/**
 * Whether the page was opened without coins, and none has come since. Whoever swaps everything keeps the form, as the payment
 * still runs on it. Guests have it to look around.
 */
export function useIsOpenedEmpty(): boolean {
  const { isGuest } = useIsGuestUseCase();
  const isEmpty = useIsWalletEmpty();
  const [isOpenedEmpty, setIsOpenedEmpty] = useState(!isGuest && isEmpty === true);
  if (isOpenedEmpty && isEmpty === false) setIsOpenedEmpty(false);
  return isOpenedEmpty;
}
