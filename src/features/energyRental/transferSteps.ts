/**
 * A token transfer with rented energy, step by step: the payment for the energy is signed, then the transfer. The service
 * receives the payment, and the transfer is sent once the energy has arrived. No step needs the memory of an earlier one, so
 * the same transfer can be made again after an end at any point, and nothing is paid twice.
 */
import type { TronFee } from '@/chains/tron/tronRawData';
import { getTronWebClient } from '@/chains/tron/tronWebClient';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import type { AddressEntity } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { energyOf, keptRentals, type Rental } from '@/services/energyRental/keptRentals';
import {
  PaymentMethod,
  type PreorderResult,
  PreorderStatus,
  type RentalSendData,
  type TronifyOrder,
} from '@/services/energyRental/records';
import { insist } from '@/services/http/unanswered';
import { i18n } from '@/ui/i18n/i18n';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { BigNumber } from '@/utils/decimal';
import { checkPayFeeStatus } from './payFeeStatus';
import { createRentalOrder } from './preorders';
import { ENERGY_MARGIN, TronifyUiMapper } from './preorderUtils';
import {
  type EnergyArrival,
  findPaymentState,
  getTransferKey,
  hasArrived,
  isAlive,
  uploadRental,
  waitForEnergy,
} from './rental';
import { trackRentEnergyTxSentEvent } from './rentalEvents';
import { RentEnergyRawDataMapper } from './rentEnergyRawDataMapper';
import { listUnsent, unlistUnsent } from './unsentTransfers';

export interface RentalPlan {
  /** The transfer, as the form has it. */
  sendData: RentalSendData;
  preorderResult: PreorderResult;
  method: PaymentMethod;
  /** Why a new rental can't be paid. */
  obstacle?: Error;
}

/** What to do without the energy. */
export interface EnergyQuestion {
  arrival: Exclude<EnergyArrival, 'here'>;
  /** In TRX: what the transfer may burn without the energy. Undefined if the address can't pay that. */
  burnt?: string;
}
export type EnergyChoice = 'wait' | 'send' | 'leave';

interface Sending {
  signedBefore?: string;
  /** Undefined if no energy was rented. */
  order?: TronifyOrder;
  onTxSent: () => void;
}

/** What the person sees and does. */
export interface TransferScreen {
  /** Undefined if they refused or left. */
  sign(request: RawData, notice?: string): Promise<string | undefined>;
  send(transfer: RawData, sending: Sending): Promise<boolean>;
  ask(question: EnergyQuestion): Promise<EnergyChoice>;
  whileLoading<T>(work: Promise<T>, title?: string): Promise<T>;
}

export interface RentedTransferRequest {
  /** The transfer from the form. */
  rawData: RawData;
  plan: RentalPlan;
  fromAddress: AddressEntity;
  wallet: Pick<Wallet, 'cardId' | 'estimateTxFee'>;
}

/** The price has changed since the form was checked, and may come out of the same balance as the transfer. */
function requirePayable({ coinType, tronSendData }: TronifyOrder, plan: RentalPlan): void {
  const { sendData, preorderResult, method } = plan;
  const { usdtPreorder } = preorderResult;
  if (coinType !== CoinType.TRX_USDT || !usdtPreorder) return;
  const asked = { ...preorderResult, usdtPreorder: { ...usdtPreorder, fee: tronSendData.amount } };
  const { error } = checkPayFeeStatus({ preorderResult: asked, paymentMethod: method, sendData });
  if (error) throw error;
}

/** True if the transfer was sent. */
export async function sendWithRentedEnergy(
  { rawData, plan, fromAddress, wallet }: RentedTransferRequest,
  { sign, send, ask, whileLoading }: TransferScreen,
): Promise<boolean> {
  const { sendData, preorderResult, method, obstacle } = plan;
  const key = getTransferKey(sendData);
  const { address } = fromAddress;

  /** Undefined for a rental whose transfer has arrived, although no reply said so. */
  async function findUnsent(rental: Rental | undefined): Promise<Rental | undefined> {
    const { signedData } = rental?.tx2 ?? {};
    if (!rental || !signedData || !(await whileLoading(insist(() => hasArrived(signedData))))) return rental;
    keptRentals.forget(rental.key);
    return undefined;
  }

  /**
   * Energy that was paid for other transfers of this address. `paid` hasn't been used. Also payments that are still open: the
   * service may have them, though its answer was lost.
   */
  async function findOthers(): Promise<Record<'paid' | 'gone', Rental[]>> {
    const found: Record<'paid' | 'gone', Rental[]> = { paid: [], gone: [] };
    for (const kept of keptRentals.findHandedOver(address)) {
      const rental = kept.key === key ? undefined : await findUnsent(kept);
      if (!rental) continue;
      const state = await whileLoading(insist(() => findPaymentState(rental)));
      if (state === 'gone') found.gone.push(rental);
      else if (state === 'paid' || (state === 'open' && !rental.isGivenUp)) found.paid.push(rental);
    }
    return found;
  }

  const { txCostEnergy, accountOwnEnergy } = preorderResult.trxFeeInfo ?? {};
  /** The transfer is sent without its energy, which will never come. */
  let lost: Rental | undefined;
  const onTxSent = () => {
    keptRentals.forgetUsed(key, accountOwnEnergy);
    unlistUnsent(rawData);
    if (lost) keptRentals.keep(lost);
  };
  const isEnough = (rental: Rental): boolean => Number(txCostEnergy) <= energyOf(rental) + ENERGY_MARGIN;
  /** What has come counts as the address's own. */
  const isAwaited = (rental: Rental): boolean => Number(accountOwnEnergy) < energyOf(rental);

  /** @param gone what the hint tells of: whoever then pays isn't told again */
  async function payAnew(
    tx2: Rental['tx2'],
    hint: string,
    gone: readonly Rental[],
  ): Promise<Rental | undefined> {
    if (obstacle) throw obstacle;
    const order = await whileLoading(createRentalOrder(preorderResult, method, address));
    requirePayable(order, plan);
    const payment = RentEnergyRawDataMapper.mapTronRawData(order, fromAddress);
    const { feeLimit } = payment.fee ?? {};
    // A payment in USDT needs energy too, so it has a fee limit. Nobody burns more than they have.
    const most = BigNumber.min(feeLimit ?? 0, preorderResult.trxBalance ?? Number.POSITIVE_INFINITY);
    const limit = most.gt(0)
      ? `\n${i18n.t('rentEnergy_des_firstLimit', { amount: toShownFee(most.toFixed()) })}`
      : '';
    const tx1 = await sign(payment, hint + limit);
    if (!tx1) return undefined;
    const rental = { key, order, tx1, tx2 };
    keptRentals.keep(rental, ...gone.map(one => one.key));
    return rental;
  }

  /** Reuses what an earlier attempt has paid. Undefined if nothing was, and nothing is to be. */
  async function findRental(): Promise<Rental | undefined> {
    const earlier = await findUnsent(keptRentals.find(key));
    const state = earlier && (await whileLoading(insist(() => findPaymentState(earlier))));
    // As long as the payment is only on this phone, the coin can still change.
    const isMeant =
      earlier?.isHandedOver ||
      earlier?.order.coinType === TronifyUiMapper.parsePaymentMethod(method).coinType;
    if (state === 'paid' || (state === 'open' && isMeant)) return earlier;
    const { paid, gone } = await findOthers();
    const other = paid.find(isEnough);
    if (other) {
      const order = { ...other.order, trxFeeInfo: preorderResult.trxFeeInfo };
      const rental = { ...other, key, order, tx2: earlier?.tx2 };
      keptRentals.keep(rental, other.key);
      return rental;
    }
    if (method === PaymentMethod.TRX) return undefined;
    if (paid.some(isAwaited)) return payAnew(earlier?.tx2, i18n.t('rentEnergy_des_notEnough'), []);
    const hint =
      state === 'gone' || gone.length
        ? 'rentEnergy_des_gone'
        : state === 'over' && earlier?.tx2
          ? 'rentEnergy_des_renewed'
          : 'rentEnergy_con_des_txHint';
    return payAnew(earlier?.tx2, i18n.t(hint), gone);
  }

  async function signTransfer({ order, tx2 }: Rental): Promise<Rental['tx2']> {
    if (tx2 && (await whileLoading(insist(() => isAlive(tx2.signedData))))) return tx2;
    const fee = (await whileLoading(
      insist(() => wallet.estimateTxFee({ ...rawData, fee: undefined })),
    )) as TronFee;
    const transfer = {
      ...rawData,
      fee: {
        ...fee,
        amount: order.bandwidthEstimate?.secondTxBandwidthFee ?? '0',
        expectedAmount: undefined,
        isEnergyRented: true,
      },
    };
    const signedData = await sign(transfer);
    return signedData ? { rawData: transfer, signedData } : undefined;
  }

  /** A payment lives for a minute. If it runs out while the transfer is signed, only the payment is signed again. */
  async function payForEnergy(): Promise<Rental | undefined> {
    const found = await findRental();
    const tx2 = found && (await signTransfer(found));
    if (!tx2) return undefined;
    const rental = { ...found, tx2 };
    keptRentals.keep(rental);
    const state = await whileLoading(insist(() => findPaymentState(rental)));
    if (state === 'over' || state === 'gone') return payForEnergy();
    listUnsent(tx2);
    if (state === 'paid') return rental;
    const handedOver = { ...rental, isHandedOver: true };
    keptRentals.keep(handedOver);
    await whileLoading(uploadRental(wallet.cardId, rental));
    trackRentEnergyTxSentEvent(rental.order, address);
    return handedOver;
  }

  /** The rental with which the transfer can be sent: with the energy, or without it if the person prefers that. */
  async function awaitEnergy(rental: Rental): Promise<Rental | undefined> {
    const arrival = await whileLoading(waitForEnergy(rental, address), i18n.t('rentEnergy_des_waiting'));
    if (arrival === 'here') return rental;
    if ((await whileLoading(findPaymentState(rental).catch(() => 'paid'))) === 'gone') return payAndWait();
    const balance = await whileLoading(
      getTronWebClient()
        .getBalance(address)
        .catch(() => '0'),
    );
    const canBurn = new BigNumber(balance).gte(rental.order.trxFeeInfo?.fee ?? Number.POSITIVE_INFINITY);
    const fee = rental.tx2?.rawData.fee as TronFee | undefined;
    const choice = await ask({ arrival, burnt: canBurn ? fee?.feeLimit : undefined });
    // This order won't bring any energy, so the next attempt needs a new one.
    if (arrival === 'never' && choice === 'leave') keptRentals.keep({ ...rental, isGivenUp: true });
    if (arrival === 'never' && choice === 'send') lost = { ...rental, tx2: undefined, isGivenUp: true };
    if (choice === 'wait') return awaitEnergy(rental);
    return choice === 'send' ? rental : undefined;
  }

  async function payAndWait(): Promise<Rental | undefined> {
    const rental = await payForEnergy();
    return rental && awaitEnergy(rental);
  }

  // The person no longer rents energy, or has it by now. If the service doesn't answer, they may have paid for it.
  const isDecided = preorderResult.status !== PreorderStatus.ServiceUnavailable;
  if (method === PaymentMethod.TRX && (isDecided || !(await findRental())))
    return send(rawData, { onTxSent });
  const rental = await payAndWait();
  // It may have expired in the meantime.
  const tx2 = rental && (await signTransfer(rental));
  if (!tx2) return false;
  keptRentals.keep({ ...rental, tx2 });
  listUnsent(tx2);
  return send(tx2.rawData, { signedBefore: tx2.signedData, order: rental.order, onTxSent });
}
