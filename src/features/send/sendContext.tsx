import { createContext, type PropsWithChildren, use, useCallback, useMemo, useState } from 'react';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { ToAddressSource } from '@/features/recipient/toAddressSource';
import type { WalletEntity } from '@/services/wallets/walletEntity';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { findHighestBalanceAddressIndex } from '@/ui/addressPicker/addressProps';
import { useShownCoins } from '@/ui/hooks/useShownCoins';
import { readDecimal } from '@/utils/amounts';
import { BigNumber } from '@/utils/decimal';
import { ObjectUtils } from '@/utils/objects';

export interface SendContextValue extends FromAddressState, ToAddressState {
  /** Without hidden addresses. */
  wallet: WalletEntity;
  /** The amount as typed: a plain decimal string in coin units. */
  amountText: string;
  setAmountText: (text: string) => void;
  /** The same as a number, or 0 if the text isn't valid. */
  amount: BigNumber;
  setAmount: (amount: BigNumber) => void;
}

interface FromAddressState {
  fromAddress: AddressEntity;
  /** The address's own index, not its position in the list. */
  fromAddressIndex: number;
  setFromAddressIndex: (index: number) => void;
}

interface ToAddressState {
  toAddress: string;
  toAddressSource?: ToAddressSource;
  /** What the recipient's code asks for, if it isn't this coin. */
  otherCoin?: CoinType;
  setToAddress: (address: string, source: ToAddressSource, otherCoin?: CoinType) => void;
}

const SendContext = createContext<SendContextValue | undefined>(undefined);

export function useSendContext(): SendContextValue {
  const context = use(SendContext);
  if (!context) throw new Error('useSendContext must be used within a SendProvider');
  return context;
}

interface Props extends PropsWithChildren {
  coinType: CoinType;
  initialAddressEntity?: AddressEntity;
}

/** The state of one transfer, while its screen is open. */
export function SendContextProvider({ coinType, initialAddressEntity, children }: Props) {
  const wallet = ObjectUtils.checkNotNil(
    useOneWalletByFilter({ coinType, includeAllAddresses: false }),
    'SendContextProvider >> walletEntity does not exist',
  );
  const { fromAddress, fromAddressIndex, setFromAddressIndex } = useFromAddressState(
    wallet,
    initialAddressEntity,
  );
  const { toAddress, toAddressSource, otherCoin, setToAddress } = useToAddressState();
  useShownCoins(coinType);
  const [amountText, setAmountText] = useState('');
  const context = useMemo(
    () => ({
      wallet,
      fromAddress,
      fromAddressIndex,
      setFromAddressIndex,
      toAddress,
      toAddressSource,
      otherCoin,
      setToAddress,
      amountText,
      setAmountText,
      amount: readDecimal(amountText) ?? new BigNumber(0),
      setAmount: (amount: BigNumber) => setAmountText(amount.toFixed()),
    }),
    [
      wallet,
      fromAddress,
      fromAddressIndex,
      setFromAddressIndex,
      toAddress,
      toAddressSource,
      otherCoin,
      setToAddress,
      amountText,
    ],
  );
  return <SendContext value={context}>{children}</SendContext>;
}

/** Starts with the given address, or with the one that has the highest balance. */
export function useFromAddressState(
  { addresses }: Pick<WalletEntity, 'addresses'>,
  initialAddressEntity?: AddressEntity,
): FromAddressState {
  const [fromAddressIndex, setFromAddressIndex] = useState(
    () => (initialAddressEntity ?? addresses[findHighestBalanceAddressIndex(addresses)])?.index ?? 0,
  );
  // Looked up at each render, since the balance may have changed.
  const fromAddress = ObjectUtils.checkNotNil(
    addresses.find(({ index }) => index === fromAddressIndex),
    `useFromAddressState >> fromAddress does not exist with index=${fromAddressIndex}`,
  );
  return { fromAddress, fromAddressIndex, setFromAddressIndex };
}

export function useToAddressState(): ToAddressState {
  const [state, setState] = useState<Omit<ToAddressState, 'setToAddress'>>({ toAddress: '' });
  const setToAddress = useCallback<ToAddressState['setToAddress']>(
    (toAddress, toAddressSource, otherCoin) => setState({ toAddress, toAddressSource, otherCoin }),
    [],
  );
  return { ...state, setToAddress };
}
