/*
 * Builds the data that is signed to pay for a rental, out of its order. mapTronRawData lets the
 * general mapper fill in coin, amount and recipient, then replaces the fee with what mapFee makes
 * of the order's tronFee and adds the service's full transaction.
 */
import { type TronFee, type TronRawData, TronRawDataMapper } from '@/chains/tron/tronRawData';
import { TRX_DECIMALS } from '@/chains/tron/trxContracts';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { getDecimal, getSymbol } from '@/services/coins/coinLookup';
import type { BandwidthEstimate, TronifyOrder } from '@/services/energyRental/records';

/** Converts the payment for a rental. The result must match the service's own transaction. */
export const RentEnergyRawDataMapper = {
  mapTronRawData(order: TronifyOrder, selectedAddress: AddressEntity): TronRawData {
    const { tronSendData, tronFee, bandwidthEstimate, fullTransaction } = order;
    if (!bandwidthEstimate)
      throw new Error(
        'RentEnergyRawDataMapper.mapTronRawData: bandwidthEstimate is missing in order, cannot map TronRawData',
      );
    const { amount, to, coinType } = tronSendData;
    return {
      ...TronRawDataMapper.mapRawDataFromSendData({
        coinType,
        amount,
        toAddress: to,
        selectedAddress,
        decimals: getDecimal(coinType),
        symbol: getSymbol(coinType),
      }),
      fee: RentEnergyRawDataMapper.mapFee(tronFee, bandwidthEstimate),
      fullTransaction,
    };
  },

  mapFee(
    { feeLimit, refBlockBytes, refBlockHash, timestamp, expiration }: TronifyOrder['tronFee'],
    { firstTxBandwidthFee }: BandwidthEstimate,
  ): Partial<TronFee> {
    // The block reference and both times are passed on as ordered, since other values would give
    // the payment another ID than the service's txID. Only feeLimit changes its unit: with TRX's
    // six decimals, 30000000 becomes 30, while undefined stays undefined.
    return {
      refBlockBytes,
      refBlockHash,
      timestamp,
      expiration,
      feeLimit: feeLimit === undefined ? undefined : moveDecimal(String(feeLimit), -TRX_DECIMALS),
      amount: firstTxBandwidthFee,
      symbol: getSymbol(CoinType.TRX),
      isEnergyRented: true,
    };
  },
};
