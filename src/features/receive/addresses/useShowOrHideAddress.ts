/*
 * Toggles whether an address of the current card is hidden. Showing one is checked against two
 * limits first; a refusal goes to setError and ends the call before anything is tracked or saved.
 * Hiding skips the checks.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getAddressIndex } from '@/coins/keyId';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { canAddMoreEnabledAddresses, getAddressEnabledLimit } from '@/services/wallets/addressLimits';
import { requireCurrentCardId } from '@/state/currentCard';
import { saveChange } from '@/state/saveChange';
import { getStore } from '@/state/store';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { ReceiveAddressItem } from '../receiveContext';
import { trackToggleAddressVisibilityEvent } from './trackToggleAddressVisibilityEvent';
import { canUnhideWithinZeroBalanceLimit } from './zeroBalanceLimit';

/** Hides or shows an address in all wallets of its chain. Only showing it can fail. */
export function useShowOrHideAddress(coinType: CoinType, setError: (text: string) => void) {
  const { t } = useTranslation();
  const findRefusal = (cardId: string, item: ReceiveAddressItem): string | undefined => {
    // Reads the addresses at the time of the press. If no wallet is found, the limits are checked
    // against an empty list.
    const read = (filter: object) =>
      getWalletRepository().findOneByFilter({ cardId, ...filter })?.addresses ?? [];
    // The limit for empty addresses looks at the wallet of this coin, the one below at a wallet
    // found by network. If both refuse, the user sees this text.
    if (!canUnhideWithinZeroBalanceLimit(read({ coinType }), item))
      return t('selectAddress_dialog_des_canNotShowZeroBalanceAddress');
    if (!canAddMoreEnabledAddresses(read({ sameNetworkCoinType: coinType }), coinType))
      return t('selectAddress_dialog_des_addressLimitReached', { max: getAddressEnabledLimit(coinType) });
    return undefined;
  };
  const showOrHideAddress = (item: ReceiveAddressItem): void => {
    // Taken from the store on each press, so a card switched since the last render is respected.
    const cardId = requireCurrentCardId(getStore().getState(), 'useShowOrHideAddress');
    const refusal = item.hidden ? findRefusal(cardId, item) : undefined;
    if (refusal) {
      setError(refusal);
      return;
    }
    const addressIndex = getAddressIndex(item.keyId);
    // A hidden item gives false here, and this new state is both tracked and saved.
    const addressHidden = !item.hidden;
    trackToggleAddressVisibilityEvent({ coinType, addressIndex, addressHidden, address: item.address });
    saveChange(() =>
      getWalletRepository().updateSameNetworkAddressesHidden(cardId, coinType, addressIndex, addressHidden),
    );
  };
  return { showOrHideAddress };
}
