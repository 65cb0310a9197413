/** Estimates the fees of a transfer with and without rented energy. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { TronDataType } from '@/chains/tron/tronRawData';
import { TronUtils } from '@/chains/tron/tronUtils';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { encodeTrx, TRX_DECIMALS } from '@/chains/tron/trxContracts';
import { AddressBlacklistedError } from '@/chains/wallet/errors';
import { CoinType } from '@/coins/coinType.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import {
  type BandwidthEstimate,
  PaymentMethod,
  type PreorderResult,
  PreorderStatus,
  type Trc20TxFeeInfo,
  type TronifyOrder,
  TxFeeFetchError,
} from '@/services/energyRental/records';
import { getTronifyClient } from '@/services/energyRental/tronifyClient';
import { FetcherError } from '@/services/http/axiosFetcher';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { PreorderUtils } from './preorderUtils';

/** The first transaction uses the free bandwidth first. If one doesn't fit, all its bytes cost TRX. */
function estimateBandwidth(info: Trc20TxFeeInfo, firstTxBytes: number): BandwidthEstimate {
  let left = info.accountOwnBandwidth;
  const take = (bytes: number): string => {
    if (bytes > left) return new BigNumber(bytes).times(info.bandwidthRate).toFixed();
    left -= bytes;
    return '0';
  };
  return {
    firstTxBandwidthFee: take(firstTxBytes),
    secondTxBandwidthFee: take(info.txCostBandwidth),
  };
}

const sizeOf = (info: Trc20TxFeeInfo, rawData: Uint8Array): number =>
  getTronWebClient().getBandwidthCost({ ...info, rawData });

export const estimateBandwidthForOrder = (info: Trc20TxFeeInfo, { fullTransaction }: TronifyOrder) =>
  estimateBandwidth(info, sizeOf(info, hexToBytes(fullTransaction.raw_data_hex)));

export interface PreorderParams {
  coinType: CoinType;
  fromAddress: string;
  toAddress: string;
  amount: string;
}

async function fetchFeeInfo(params: PreorderParams): Promise<Trc20TxFeeInfo> {
  try {
    return await getTronWebClient().getTrc20TxFee(params);
  } catch (error) {
    throw error instanceof AddressBlacklistedError ? error : new TxFeeFetchError(messageOf(error));
  }
}

/** If the service fails, the transfer works without rented energy. */
export async function fetchPreorder(params: PreorderParams): Promise<PreorderResult> {
  let known: Pick<PreorderResult, 'trxFeeInfo' | 'trxBalance'> = {};
  try {
    const { fromAddress } = params;
    const [trxFeeInfo, trxBalance] = await Promise.all([
      fetchFeeInfo(params),
      getTronWebClient().getBalance(fromAddress),
    ]);
    known = { trxFeeInfo, trxBalance };
    if (!PreorderUtils.canShowRentalInfo(trxFeeInfo)) return { status: PreorderStatus.NotRequired, ...known };
    const terms = await getTronifyClient().getTerms(fromAddress);
    if (!terms.isOpen) return { status: PreorderStatus.ServiceUnavailable, ...known };
    const { accountOwnEnergy, txCostEnergy, refBlockBytes, refBlockHash, timestamp } = trxFeeInfo;
    const { lowEnergyCanBuy } = terms;
    const size = (transfers: number) =>
      PreorderUtils.calculateNeededEnergy({
        accountOwnEnergy,
        txCostEnergy: transfers * txCostEnergy,
        lowEnergyCanBuy,
      });
    const energy = size(1);
    const fee = new BigNumber(energy).times(terms.trxPerEnergy).toFixed();
    const draft = encodeTrx(
      { dataType: TronDataType.transfer, from: fromAddress, to: fromAddress, amount: fee },
      { refBlockBytes, refBlockHash, timestamp, expiration: timestamp },
    );
    // A payment in USDT is a token transfer too and also needs energy.
    const energyForBoth = size(2);
    const requestExtraTrx = PreorderUtils.calculateNeededExtraTrx({
      trxBalance,
      lowTrxCanBuy: terms.lowTrxCanBuy,
    });
    return {
      status: PreorderStatus.Available,
      ...known,
      trxPreorder: {
        fee,
        requestEnergy: energy,
        bandwidthEstimate: estimateBandwidth(trxFeeInfo, sizeOf(trxFeeInfo, draft)),
      },
      usdtPreorder: {
        fee: new BigNumber(energyForBoth)
          .times(terms.usdtPerEnergy)
          .plus(new BigNumber(requestExtraTrx).times(terms.usdtPerTrx))
          .toFixed(),
        requestEnergy: energyForBoth,
        requestExtraTrx: Number(requestExtraTrx) ? requestExtraTrx : undefined,
        bandwidthEstimate: estimateBandwidth(trxFeeInfo, trxFeeInfo.txCostBandwidth),
      },
    };
  } catch (cause) {
    console.log('fetchPreorder >>> error = ', cause);
    return { status: PreorderStatus.ServiceUnavailable, ...known, error: cause as Error };
  }
}

/** The service asks for a higher price or offers less energy than announced. */
export class RentalPriceError extends Error {
  override readonly name = 'RentalPriceError';
}

/** Creates the order. Throws if it doesn't match the selected coin and the displayed price. */
export async function createRentalOrder(
  { trxFeeInfo, trxPreorder, usdtPreorder }: PreorderResult,
  method: PaymentMethod,
  fromAddress: string,
): Promise<TronifyOrder> {
  const caller = 'useCreateTronifyOrderUseCase';
  const isInTrx = method === PaymentMethod.RentEnergyWithTRX;
  const preorder = isInTrx ? trxPreorder : usdtPreorder;
  try {
    if (method === PaymentMethod.TRX || !preorder)
      throw new Error(`${caller}.fetchOrder: Unsupported payment method = ${method}`);
    if (!trxFeeInfo) throw new Error(`${caller}: trxFeeInfo is missing, cannot estimate bandwidth`);
    const order = await getTronifyClient().createOrder({
      coinType: isInTrx ? CoinType.TRX : CoinType.TRX_USDT,
      fromAddress,
      pledgeEnergy: preorder.requestEnergy,
      ...(!isInTrx && { extraTrx: preorder.requestExtraTrx }),
    });
    const { amount } = order.tronSendData;
    // Both coins have this many decimals.
    if (
      !new BigNumber(amount).lte(new BigNumber(preorder.fee).decimalPlaces(TRX_DECIMALS, BigNumber.ROUND_UP))
    )
      throw new RentalPriceError(`${caller}: ${amount} is asked, and ${preorder.fee} was said`);
    const extraTrx = new BigNumber(order.requestExtraTrx || 0);
    if (!(order.pledgeEnergy >= preorder.requestEnergy) || extraTrx.lt(preorder.requestExtraTrx || 0))
      throw new RentalPriceError(
        `${caller}: ${order.pledgeEnergy} energy, and ${extraTrx} TRX are too little`,
      );
    const { txID, raw_data_hex } = order.fullTransaction;
    // The fee is estimated from the length of this data, so it must belong to the transaction.
    if (TronUtils.decodeTxIdFromRawDataHex(raw_data_hex) !== txID.toLowerCase())
      throw new Error(`${caller}: the order's payment is another one than ${txID}`);
    return { ...order, trxFeeInfo, bandwidthEstimate: estimateBandwidthForOrder(trxFeeInfo, order) };
  } catch (error) {
    const errorBody = error instanceof FetcherError ? error.errorBody : undefined;
    SentryWrapper.reportError(error, { domain: SentryDomain.RentEnergy, caller, extras: { errorBody } });
    throw error;
  }
}
