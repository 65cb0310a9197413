import { setStringAsync } from 'expo-clipboard';
import type { ReactNode } from 'react';
import type { CoinType } from '@/coins/coinType.table';
import { useOnboardedCards } from '@/database/cards/cardHooks';
import { useAsk } from '@/ui/alert/useAsk';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useClosingNetworkText } from '@/ui/status/ClosingNetworkNotice';
import { useShowToast } from '@/ui/toast/useShowToast';
import { findLostOwner } from './useLostOwner';

interface Copying {
  copyOwnAddress: (address: string) => Promise<void>;
  /** Belongs somewhere in the page. */
  question: ReactNode;
}

/**
 * For pages that copy an address of the user's own, and show neither a `LostWalletNotice` nor a `ClosingNetworkNotice`.
 * Somebody will pay there, so this asks first if the phone can't use that wallet any more, or the network closes soon.
 */
export function useCopyOwnAddress(coinType: CoinType): Copying {
  const { t } = useTranslation();
  const showToast = useShowToast();
  const cards = useOnboardedCards();
  const { ask, question } = useAsk();
  const closing = useClosingNetworkText(coinType);
  const copyOwnAddress = async (address: string) => {
    const owner = findLostOwner(address, cards);
    const lost = owner && t('receive_des_lostPairing', { wallet: owner.name });
    const message = [lost, closing].filter(Boolean).join('\n\n');
    if (message && !(await ask({ message, yes: t('receive_btn_copy') }))) return;
    await setStringAsync(address);
    showToast(t('cmm_copy_address'));
  };
  return { copyOwnAddress, question };
}
