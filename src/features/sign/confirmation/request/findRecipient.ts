import { CardDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import { isNobodys } from '@/features/recipient/address/nobodysAddress';

/** These requests contain an address, but send nothing to it. */
const WITHOUT_RECIPIENT: readonly CardDisplayType[] = [CardDisplayType.Reveal, CardDisplayType.TrustSet];

/** Whether it only moves the chain's own coin. There is no code at zeros, so data for them do nothing. */
const isPlain = ({ coinType, data, toAddress }: RawData): boolean =>
  !data || data === '0x' || isNobodys(getMainCoin(coinType), toAddress);

/** The recipient of a transfer. Empty for contract calls, where the address is the contract's. */
export function findRecipient(wallet: Wallet, rawData: RawData): string {
  const isTransfer = wallet.getUiDisplayType(rawData) === UiDisplayType.Transfer;
  if (!isTransfer || WITHOUT_RECIPIENT.includes(wallet.getCardDisplayType(rawData))) return '';
  return wallet.toCopied(
    wallet.getTokenTransferToAddress(rawData) || (isPlain(rawData) ? rawData.toAddress : ''),
  );
}
