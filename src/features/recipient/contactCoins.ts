/** Finds the contacts for a coin or an address. */

import { useMemo } from 'react';
import { findChain } from '@/chains/chains';
import { coinTypeToCoinMap } from '@/coins/coins.table';
import {
  getMainCoin,
  hasSameKeys,
  isAddressSameAsEth,
  isBTC,
  isCustomEvm,
  isEvmCoinType,
  isStellerFamily,
} from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { getEvmMainCoinTypes } from '@/coins/evmChains';
import { getNetworkChips } from '@/coins/featureCoins';
import { useCustomEvm } from '@/services/coins/customEvmService';
import { canHold } from '@/services/wallets/canHold';
import { useOwnAddresses } from '@/services/wallets/ownAddresses';
import { type ContactAddress, useContactAddresses } from '@/state/addressBook';
import { useQDFlowType } from '@/state/currentCard';
import { CoinUiUtils } from '@/ui/coinIcon/CoinUiUtils';
import { QDFlowType } from '@/utils/cardId';
import { trimMemo } from './memo/trimMemo';
import { isSameAddress } from './sameAddress';

/** The networks in a family share their addresses. */
const FAMILIES = [isEvmCoinType, isStellerFamily, isBTC];

export function isSupportedContactAddressesCoinType(
  contactCoinType: CoinType | undefined,
  coinType: CoinType | undefined = contactCoinType,
): boolean {
  if (!contactCoinType || !coinType) return false;
  const isInFamily = FAMILIES.find(isFamily => isFamily(contactCoinType));
  return isInFamily ? isInFamily(coinType) : getMainCoin(contactCoinType) === getMainCoin(coinType);
}

/** Whether anything can be sent to a contact. An older file may have some without address or on a forgotten chain. */
export const isUsableContact = ({ coinType, address }: ContactAddress): boolean =>
  !!address && !!findChain(coinType);

/** A contact outlives the user's own network that it was saved on, because its address is good on all EVM networks. */
export function useContactNetwork(coinType: CoinType): CoinType {
  const customEvm = useCustomEvm(coinType);
  return isCustomEvm(coinType) && !customEvm ? CoinType.ETH : coinType;
}

/**
 * All contacts with this address. Customers of an exchange only differ in their memo or tag. Whoever was saved for a network
 * with the same keys comes first.
 */
export const findContactsAt = (
  contacts: readonly ContactAddress[],
  coinType: CoinType,
  address: string,
): ContactAddress[] => {
  const found = contacts.filter(
    contact =>
      isSameAddress(coinType, contact.address, address) &&
      isSupportedContactAddressesCoinType(contact.coinType, coinType),
  );
  const isSure = (contact: ContactAddress) => hasSameKeys(contact.coinType, coinType);
  return [...found.filter(isSure), ...found.filter(contact => !isSure(contact))];
};

/**
 * The contact with this address on the coin's network. If the memo or tag is known, it must match as well.
 */
export function useFindContactAddress(
  coinType?: CoinType,
  address?: string,
  memoOrTag?: string | number,
): ContactAddress | null {
  const contacts = useContactAddresses();
  return useMemo(() => {
    if (!coinType || !address) return null;
    const found = findContactsAt(contacts, coinType, address);
    if (memoOrTag === undefined) return found[0] ?? null;
    return found.find(({ memo = '' }) => trimMemo(memo) === trimMemo(String(memoOrTag))) ?? null;
  }, [contacts, coinType, address, memoOrTag]);
}

/** The user's name for an address: that of a contact, or the one that their own address has. */
export function useAddressName(
  coinType: CoinType,
  address?: string,
  memoOrTag: string | number = '',
): string | undefined {
  const contact = useFindContactAddress(getMainCoin(coinType), address, memoOrTag);
  const own = useOwnAddresses(coinType);
  if (contact || !address) return contact?.label;
  return own.find(one => isSameAddress(coinType, one.address, address))?.label;
}

/** "EVM" stands for the networks on which a contact for Ethereum has the same address. */
export function getContactAddressesSymbolByCoinType(coinType: CoinType): string | undefined {
  if (isAddressSameAsEth(coinType)) return 'EVM';
  return isBTC(coinType) ? 'BTC' : coinTypeToCoinMap[coinType]?.symbol;
}

export const getUiChainLabel = (coinType: CoinType): string =>
  isEvmCoinType(coinType) ? 'EVM' : CoinUiUtils.getUiChainLabel(coinType);

const useFlowType = (): QDFlowType => useQDFlowType() ?? QDFlowType.QDUFlow;

/** The networks on which a contact for Ethereum has the same address. */
export function useEvmSupportCoinTypes(): CoinType[] {
  const flowType = useFlowType();
  return useMemo(
    () =>
      getEvmMainCoinTypes().filter(coinType => isAddressSameAsEth(coinType) && canHold(coinType, flowType)),
    [flowType],
  );
}

/** The networks that a contact can have, most popular first. All types of Bitcoin count as one. */
export function useSupportedCoinTypesMemo(): CoinType[] {
  const flowType = useQDFlowType();
  return useMemo(() => getNetworkChips(flowType).filter(coinType => !isDeprecatedCoin(coinType)), [flowType]);
}
