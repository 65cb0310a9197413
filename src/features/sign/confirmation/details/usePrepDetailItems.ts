/*
 * Collects what the details of a request are built from and passes it to getDetailItems. The
 * sender is looked up among the user's own addresses, the recipient gets a name by address and
 * memo, and the wallet is asked for a note. Only the note's request includes the estimated fee;
 * the items are built from the raw data as it came in.
 */
import { useMemo } from 'react';
import type { RawData, TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useAddressName } from '@/features/recipient/contactCoins';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useAnswer } from '@/ui/hooks/useAnswer';
import { getDetailItems, type RequestDetail } from './detailItems';

/** The user's own addresses as stored, with their name. Other addresses are returned unchanged. */
export function useDisplayFromAddress(
  coinType: CoinType,
  address: string,
): { address: string; label?: string } {
  const own = useOneAddressByFilter({ coinType, address });
  // Used where the coin itself has no stored address. Both lookups run on every render, since
  // hooks can't be called conditionally.
  const ofMainCoin = useOneAddressByFilter({ coinType: getMainCoin(coinType), address });
  return {
    address: own?.address ?? ofMainCoin?.address ?? address,
    label: own?.label ?? ofMainCoin?.label,
  };
}

/** The same, with the name that users see, such as "Ethereum 1". */
export function useFindAddressEntity(
  coinType: CoinType,
  fromAddress: string,
): { address: string; label?: string } {
  const { address, label } = useDisplayFromAddress(coinType, fromAddress);
  return { address, label: label && CoinUtils.getAddressName(coinType, label) };
}

/** The chain's own note. Empty while it loads, undefined if there is none. */
export function useNoteUseCase(rawData: RawData, wallet: Wallet): string | undefined {
  const { data, error } = useAnswer(() => wallet.fetchNote(rawData), [rawData, wallet], {
    initialData: '',
    keepsData: true,
  });
  // A failed fetch may leave '' or an earlier note in data. Returning undefined keeps it from
  // looking like a note that still loads.
  return error ? undefined : data;
}

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  defaultRawData: RawData;
  /** Once it is estimated. */
  fee?: TxFee;
}

export function usePrepDetailItems({
  coinType,
  wallet,
  defaultRawData: rawData,
  fee,
}: Request): RequestDetail[] {
  // Memoized because the fetch depends on this object: a new one on every render would ask for the
  // note again each time. A new fee does ask again.
  const note = useNoteUseCase(
    useMemo(() => (fee ? { ...rawData, fee } : rawData), [rawData, fee]),
    wallet,
  );
  const { address, label } = useFindAddressEntity(coinType, rawData.fromAddress);
  // An empty result from the wallet falls back to toAddress, too, hence || and not ??.
  const recipient = wallet.getTokenTransferToAddress(rawData) || rawData.toAddress;
  const toLabel = useAddressName(coinType, recipient, rawData.memoOrTag);
  // Address and label are listed one by one, as the object they come in is new on every render and
  // would defeat the memo.
  return useMemo(
    () => getDetailItems({ coinType, wallet, rawData, from: { address, label }, toLabel, note }),
    [coinType, wallet, rawData, address, label, toLabel, note],
  );
}
