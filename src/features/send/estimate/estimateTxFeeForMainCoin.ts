/*
 * Turns a request into the chain's raw data and asks the wallet for its fee. The coin type comes
 * from the wallet entity, while the recipient and the optional fields pass through unchanged. An
 * empty amount becomes '0', so a fee can be estimated before one is typed.
 */
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import type { TxFee } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { AddressEntity } from '@/coins/addressEntity';
import type { WalletEntity } from '@/services/wallets/walletEntity';

export interface FeeRequest {
  wallet: Wallet;
  walletEntity: WalletEntity;
  fromAddressEntity: AddressEntity;
  toAddress: string;
  /** In coin units; empty while nobody knows it. */
  amount: string;
  excludeInscription?: boolean;
  memoOrTag?: string;
  isMax?: boolean;
}

/** What the chain asks for a transfer. */
export const estimateTxFeeForMainCoin = ({
  wallet,
  walletEntity,
  fromAddressEntity,
  amount,
  ...transfer
}: FeeRequest): Promise<TxFee> =>
  wallet.estimateTxFee(
    createRawDataForSending({
      ...transfer,
      coinType: walletEntity.coinType,
      walletEntity,
      selectedAddress: fromAddressEntity,
      amount: amount || '0',
    }),
  );
