/** A service that rents out energy on Tron. It learns only the sender's address. */
import * as v from 'valibot';
import { Config } from '@/platform/config/config';
import { AxiosFetcher, FetcherError } from '@/services/http/axiosFetcher';
import { insist } from '@/services/http/unanswered';
import { amount, figure, id, listOf, maybe, type Read, readAnswer } from '@/utils/schema';
import { lazy } from '@/utils/singleton';
import { MINUTE, SECOND } from '@/utils/time';

/** Also comes with HTTP status 200 for a refusal. */
const reply = v.object({ resCode: figure, resMsg: maybe(v.string()), data: v.optional(v.unknown()) });
const SUCCESS = 100;

/** The service has answered, and doesn't do what was asked. */
export class RentalRefusedError extends Error {
  override readonly name = 'RentalRefusedError';
}

/** Timeout, too many requests, internal error: none of them says what became of the request. */
const UNDECIDED = [115, 777, 999];

const rentalTerms = v.object({ lowEnergyCanBuy: figure });

const priceReply = v.object({
  pledgeNum: figure,
  pledgeTrxNum: maybe(amount),
  usdtModeAvailable: maybe(v.boolean()),
  payCoinAmt: maybe(amount),
  payCoinCode: maybe(v.string()),
});
export type RentalPrice = Read<typeof priceReply>;

const orderReply = v.object({
  orderId: id,
  /** Who is paid. */
  platformAddr: v.string(),
  pledgeNum: figure,
  /** The payment. It is returned with a signature, so all its fields are kept. */
  transaction: v.looseObject({ txID: v.string(), raw_data_hex: v.string() }),
});
export type OrderReply = Read<typeof orderReply>;

const orderList = listOf('rentals', v.object({ orderId: id, orderStatus: v.string() }));
/** The documentation can be read both ways: a list, or a page that has one. */
const orderStates = v.union([
  orderList,
  v.pipe(
    v.object({ data: orderList }),
    v.transform(({ data }) => data),
  ),
]);

export interface RentalRequest {
  /** Gets the energy, and pays for it. */
  fromAddress: string;
  pledgeEnergy: number;
  /** TRX to buy with the energy. With it, even if it's 0, the order is paid in USDT. */
  extraTrx?: string;
}

/** How long the energy can be used. */
export const RENTAL_MS = 10 * MINUTE;
const ORDER = {
  orderType: 'ENERGY',
  tradeType: 'fastTrade',
  pledgeDay: '0',
  pledgeHour: '0',
  pledgeMinute: String(RENTAL_MS / MINUTE),
};

const toBody = ({ fromAddress, pledgeEnergy, extraTrx }: RentalRequest) => ({
  ...ORDER,
  fromAddress,
  pledgeAddress: fromAddress,
  pledgeNum: pledgeEnergy,
  ...(extraTrx !== undefined && { extraTrxNum: extraTrx, pledgeBandwidthNum: '0' }),
});

/** The form shows a spinner while it waits. */
const LONGEST_WAIT_MS = 10 * SECOND;
/** The order that is looked for is among the newest ones. */
const PAGE = { page: 1, pageSize: 20 };

export class TronifyClient {
  readonly #fetcher: AxiosFetcher;
  readonly #sourceFlag = Config.getTronifySourceFlag();

  constructor() {
    this.#fetcher = new AxiosFetcher(`${Config.getTronifyUrl()}/api/tronRent`);
    this.#fetcher.axiosInstance.defaults.timeout = LONGEST_WAIT_MS;
  }

  async #ask<S extends v.GenericSchema>(schema: S, operation: string, body: object): Promise<Read<S>> {
    const name = `the energy service's ${operation}`;
    const { resCode, resMsg, data } = readAnswer(
      reply,
      await this.#fetcher.post(`/${operation}`, body),
      name,
    );
    if (resCode !== SUCCESS) {
      const Failure = UNDECIDED.includes(resCode) ? FetcherError : RentalRefusedError;
      throw new Failure(`${name}: ${resCode} ${resMsg}`);
    }
    return readAnswer(schema, data, name);
  }

  getTerms = (address: string) =>
    this.#ask(rentalTerms, 'pledgeConfig', { address, sourceFlag: this.#sourceFlag });

  getPrice = (request: RentalRequest): Promise<RentalPrice> =>
    this.#ask(priceReply, 'queryPreorderInfo', { ...toBody(request), sourceFlag: this.#sourceFlag });

  /** An order that nobody pays costs nothing. */
  createOrder = (request: RentalRequest): Promise<OrderReply> =>
    insist(() =>
      this.#ask(orderReply, 'addTronRentRecord', { ...toBody(request), sourceFlag: this.#sourceFlag }),
    );

  /** Hands over the signed payment, which the service broadcasts. */
  async uploadHash({ orderId, transaction }: Pick<OrderReply, 'orderId' | 'transaction'>, signature: string) {
    const signedData = { ...transaction, signature: [signature] };
    await this.#ask(v.unknown(), 'uploadHash', { orderId, fromHash: transaction.txID, signedData });
  }

  async findStatus(fromAddress: string, orderId: string): Promise<string | undefined> {
    const { orderType } = ORDER;
    const body = { sourceFlag: this.#sourceFlag, fromAddress, orderType, ...PAGE };
    const orders = await this.#ask(orderStates, 'mypayorder', body);
    return orders.find(order => order.orderId === orderId)?.orderStatus;
  }
}

export const getTronifyClient = lazy(() => new TronifyClient());
