/*
 * Builds the transfer that sends the coins to a payout's address, checking the target before and
 * the memo after.
 */
import { AddressValidator } from '@/chains/addressValidator';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { type RawData, TxOrigin } from '@/chains/wallet/rawData';
import type { AddressEntity } from '@/coins/addressEntity';
import { isNobodys } from '@/features/recipient/address/nobodysAddress';
import type { BridgeXyzLiquidationAddress } from '@/services/bankRamp/payoutAddresses';
import type { WalletEntity } from '@/services/wallets/walletEntity';

/** The transfer to a payout's address. Throws if the address is invalid or a required memo can't be sent. */
export function mapPayoutRawData(
  wallet: Pick<WalletEntity, 'symbol' | 'decimals'>,
  payer: AddressEntity,
  { coinType, address, destinationBlockchainMemo: memo }: BridgeXyzLiquidationAddress,
  amount: string,
): RawData {
  // Comes first, so no transfer is ever built for a target that fails.
  if (!AddressValidator.validate(coinType, address) || isNobodys(coinType, address))
    throw new Error(`mapPayoutRawData >>> ${address} is no address of ${coinType}`);
  const rawData = createRawDataForSending({
    coinType,
    amount,
    walletEntity: wallet,
    selectedAddress: payer,
    toAddress: address,
    memoOrTag: memo,
    txOrigin: TxOrigin.Order,
  });
  // Compared as text, because the raw data may hold a tag in another type. A memo that was dropped
  // or changed stops the payout here; a target without one skips the check.
  if (memo && String(rawData.memoOrTag ?? '') !== memo)
    throw new Error(`mapPayoutRawData >>> ${coinType} doesn't carry the memo`);
  return rawData;
}
