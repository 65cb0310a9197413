import { setStringAsync } from 'expo-clipboard';
import type { ReactNode } from 'react';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { findLostOwner } from './useLostOwner';

interface Copying {
  copyOwnAddress: (address: string) => Promise<void>;
  /** Belongs somewhere in the page. */
  question: ReactNode;
}

/**
 * For pages that copy an address of the user's own, and don't show a `LostWalletNotice`. Somebody will pay there, so this
 * asks first if the phone can't use that wallet any more.
 */
export function useCopyOwnAddress(): Copying {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const cards = useOnboardedCards();
  const { ask, question } = useAsk();
  const copyOwnAddress = async (address: string) => {
    const owner = findLostOwner(address, cards);
    const warning = owner && t('receive_des_lostPairing', { wallet: owner.name });
    if (warning && !(await ask({ message: warning, yes: t('receive_btn_copy') }))) return;
    await setStringAsync(address);
    showToast(t('cmm_copy_address'));
  };
  return { copyOwnAddress, question };
}
