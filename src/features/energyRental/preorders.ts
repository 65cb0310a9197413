/** Estimates the fees of a transfer with and without rented energy. */
import { hexToBytes } from '@noble/hashes/utils.js';
import { readPayment } from '@/chains/tron/readBack';
import { TronDataType } from '@/chains/tron/tronRawData';
import { TronUtils } from '@/chains/tron/tronUtils';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import { encodeTrx, TRX_DECIMALS } from '@/chains/tron/trxContracts';
import { AddressBlacklistedError } from '@/chains/wallet/errors';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import {
  type BandwidthEstimate,
  PaymentMethod,
  type PreorderResult,
  PreorderStatus,
  type RentalPreorder,
  type Trc20TxFeeInfo,
  type TronifyOrder,
  TxFeeFetchError,
} from '@/services/energyRental/records';
import {
  getTronifyClient,
  RentalRefusedError,
  type RentalRequest,
} from '@/services/energyRental/tronifyClient';
import { FetcherError } from '@/services/http/axiosFetcher';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { HOUR } from '@/utils/time';
import { PreorderUtils } from './preorderUtils';

/** The first transaction uses the free bandwidth first. If one doesn't fit, all its bytes cost TRX. */
function estimateBandwidth(info: Trc20TxFeeInfo, firstTxBytes: number): BandwidthEstimate {
  const left = [...info.bandwidths];
  const take = (bytes: number): string => {
    const part = left.findIndex(one => one >= bytes);
    if (part < 0) return new BigNumber(bytes).times(info.bandwidthRate).toFixed();
    left[part] = (left[part] ?? 0) - bytes;
    return '0';
  };
  return {
    firstTxBandwidthFee: take(firstTxBytes),
    secondTxBandwidthFee: take(info.txCostBandwidth),
  };
}

const sizeOf = (info: Trc20TxFeeInfo, rawData: Uint8Array): number =>
  getTronWebClient().getBandwidthCost({ ...info, rawData });

const estimateBandwidthForOrder = (
  info: Trc20TxFeeInfo,
  { fullTransaction }: Pick<TronifyOrder, 'fullTransaction'>,
): BandwidthEstimate => estimateBandwidth(info, sizeOf(info, hexToBytes(fullTransaction.raw_data_hex)));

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
    throw error instanceof AddressBlacklistedError
      ? error
      : new TxFeeFetchError(messageOf(error), { cause: error });
  }
}

/** Orders need at least this much energy, even if the service's terms say less. */
const LEAST_ENERGY = { trx: 15_001, usdt: 32_001 };
/** The smallest amount of TRX that an order can buy. */
const LEAST_EXTRA_TRX = '0.8';

async function fetchTrxPreorder(info: Trc20TxFeeInfo, request: RentalRequest): Promise<RentalPreorder> {
  const { fromAddress, pledgeEnergy } = request;
  const { pledgeNum, pledgeTrxNum: fee } = await getTronifyClient().getPrice(request);
  if (!fee || pledgeNum < pledgeEnergy)
    throw new Error(`fetchTrxPreorder >>> ${fee} TRX for ${pledgeNum} of ${pledgeEnergy} energy`);
  const { refBlockBytes, refBlockHash, timestamp } = info;
  const draft = encodeTrx(
    { dataType: TronDataType.transfer, from: fromAddress, to: fromAddress, amount: fee },
    { refBlockBytes, refBlockHash, timestamp, expiration: timestamp },
  );
  return {
    fee,
    requestEnergy: pledgeEnergy,
    neededEnergy: pledgeEnergy,
    bandwidthEstimate: estimateBandwidth(info, sizeOf(info, draft)),
  };
}

/** What a token transfer needs to somebody who holds the token, as the service does when it is paid in USDT. */
const PAYMENT_ENERGY = 64_285;

async function askUsdtPrice(request: RentalRequest, trxBalance: string) {
  const needed = PreorderUtils.calculateNeededExtraTrx({ trxBalance, lowTrxCanBuy: LEAST_EXTRA_TRX });
  // The service may refuse orders that buy no TRX, or take them for orders in TRX.
  for (const extraTrx of new Set([needed, LEAST_EXTRA_TRX])) {
    try {
      const { pledgeNum, ...price } = await getTronifyClient().getPrice({ ...request, extraTrx });
      if (price.usdtModeAvailable && price.payCoinAmt && price.payCoinCode === 'USDT')
        return { fee: price.payCoinAmt, energy: pledgeNum, extraTrx };
    } catch (error) {
      console.log('askUsdtPrice >>> error = ', error);
      if (!(error instanceof RentalRefusedError)) throw error;
    }
  }
  return undefined;
}

/** Undefined if the service doesn't take USDT. */
async function fetchUsdtPreorder(
  info: Trc20TxFeeInfo,
  { fromAddress, pledgeEnergy }: RentalRequest,
  trxBalance: string,
): Promise<RentalPreorder | undefined> {
  const neededEnergy = pledgeEnergy + PAYMENT_ENERGY;
  // The service adds the payment's energy by itself. If it doesn't, that is rented as well.
  for (const requestEnergy of [pledgeEnergy, neededEnergy]) {
    const price = await askUsdtPrice({ fromAddress, pledgeEnergy: requestEnergy }, trxBalance);
    if (!price) return undefined;
    if (price.energy < neededEnergy) continue;
    return {
      fee: price.fee,
      requestEnergy,
      neededEnergy,
      requestExtraTrx: Number(price.extraTrx) ? price.extraTrx : undefined,
      bandwidthEstimate: estimateBandwidth(info, info.txCostBandwidth),
    };
  }
  return undefined;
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
    const { accountOwnEnergy, txCostEnergy } = trxFeeInfo;
    const { lowEnergyCanBuy } = await getTronifyClient().getTerms(fromAddress);
    const requestOf = (coin: keyof typeof LEAST_ENERGY): RentalRequest => ({
      fromAddress,
      pledgeEnergy: PreorderUtils.calculateNeededEnergy({
        accountOwnEnergy,
        txCostEnergy,
        lowEnergyCanBuy: Math.max(lowEnergyCanBuy, LEAST_ENERGY[coin]),
      }),
    });
    const [trxPreorder, usdt, usdtBalance] = await Promise.all([
      fetchTrxPreorder(trxFeeInfo, requestOf('trx')),
      fetchUsdtPreorder(trxFeeInfo, requestOf('usdt'), trxBalance).then(
        usdtPreorder => ({ usdtPreorder }),
        (failure: Error) => ({ failure }),
      ),
      getTronWebClient()
        .getTokenBalance(CoinType.TRX_USDT, fromAddress)
        .catch(() => undefined),
    ]);
    return { status: PreorderStatus.Available, ...known, usdtBalance, trxPreorder, ...usdt };
  } catch (cause) {
    console.log('fetchPreorder >>> error = ', cause);
    return { status: PreorderStatus.ServiceUnavailable, ...known, failure: cause as Error };
  }
}

/** The service asks for a higher price or offers less energy than announced. */
export class RentalPriceError extends Error {
  override readonly name = 'RentalPriceError';
}

/**
 * The price in USDT is made of a live rate, so an order may cost a little more than what was shown. The payment's
 * confirmation shows the exact amount.
 */
export const HIGHEST_PRICE = 1.03;

/** A payment usually lives for a minute. The clocks of the phone and the network may differ. */
const LONGEST_LIFE_MS = HOUR;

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
    const { orderId, platformAddr, pledgeNum, transaction } = await getTronifyClient().createOrder({
      fromAddress,
      pledgeEnergy: preorder.requestEnergy,
      ...(!isInTrx && { extraTrx: preorder.requestExtraTrx ?? '0' }),
    });
    const { txID, raw_data_hex } = transaction;
    if (TronUtils.decodeTxIdFromRawDataHex(raw_data_hex) !== txID.toLowerCase())
      throw new Error(`${caller}: the order's payment is another one than ${txID}`);
    const { token, to, units, ...tronFee } = readPayment(raw_data_hex);
    if (tronFee.expiration > Math.max(Date.now(), trxFeeInfo.timestamp) + LONGEST_LIFE_MS)
      throw new Error(`${caller}: the payment could still be made long after it was given up`);
    const coinType = isInTrx ? CoinType.TRX : CoinType.TRX_USDT;
    if (token !== (isInTrx ? undefined : getTokenAddress(coinType)) || to !== platformAddr)
      throw new Error(
        `${caller}: the order pays ${token ?? 'TRX'} to ${to}, not ${coinType} to ${platformAddr}`,
      );
    // Both coins have this many decimals.
    const amount = moveDecimal(units, -TRX_DECIMALS);
    if (!new BigNumber(amount).lte(new BigNumber(preorder.fee).times(HIGHEST_PRICE)))
      throw new RentalPriceError(`${caller}: ${amount} is asked, and ${preorder.fee} was said`);
    if (!(pledgeNum >= preorder.neededEnergy))
      throw new RentalPriceError(`${caller}: ${pledgeNum} energy is too little`);
    return {
      orderId,
      coinType,
      tronSendData: { amount, to, coinType },
      tronFee,
      fullTransaction: transaction,
      pledgeEnergy: pledgeNum,
      requestExtraTrx: preorder.requestExtraTrx,
      trxFeeInfo,
      bandwidthEstimate: estimateBandwidthForOrder(trxFeeInfo, { fullTransaction: transaction }),
    };
  } catch (error) {
    const errorBody = error instanceof FetcherError ? error.errorBody : undefined;
    SentryWrapper.reportError(error, { domain: SentryDomain.RentEnergy, caller, extras: { errorBody } });
    throw error;
  }
}
