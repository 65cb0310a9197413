import type { AddressEntity } from '@/coins/addressEntity';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getBalanceService } from '@/services/balances/balanceService';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { useAddressChoice } from '@/ui/addressPicker/useAddressChoice';
import { useAnswer } from '@/ui/hooks/useAnswer';

export interface ChosenOwnAddress {
  /** Undefined if the wallet doesn't have the coin. */
  wallet?: WalletEntity;
  address?: AddressEntity;
  choose: (address: string) => void;
}

/** The selected address for a coin, with its current balance. */
export function useOwnAddress(coinType: CoinType | undefined): ChosenOwnAddress {
  const wallet = useOneWalletByFilter({ coinType: coinType ?? 'none', includeAllAddresses: false });
  return { wallet, ...useAddressChoice(coinType ?? '', wallet?.addresses ?? []) };
}

/** The balance for the network fee, if that is paid in a different coin than the payment. */
export function useFeeBalance(coinType: CoinType | undefined, payer?: AddressEntity): string | undefined {
  const wallet = useOneWalletByFilter({ coinType: getMainCoin(coinType ?? 'none') });
  if (!payer || !coinType || !isToken(coinType)) return undefined;
  return wallet?.addresses.find(({ index }) => index === payer.index)?.balance;
}

/** The balance of somebody else's address. Undefined while it is unknown. */
export function useCustomToAddressBalance(coinType: CoinType, address?: string): string | undefined {
  const { data } = useAnswer(async () => {
    if (!address) return undefined;
    const inputs = [{ coinType, addresses: [address] }];
    const [output] = await getBalanceService().getBalances({ inputs, isInternalAddress: false });
    return output?.balances[0]?.balance;
  }, [coinType, address]);
  return data;
}
