/**
 * Rents out energy on Tron, by the rules of its public documentation. The chain's own library prepares its payments,
 * which live for a minute. The service broadcasts a signed one, and the energy comes some seconds later.
 */
import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import { hexToBytes } from '@noble/hashes/utils.js';
import { TronWeb, type Types } from 'tronweb';
import { protoBytes } from '@/utils/protobuf';
import { MINUTE, SECOND } from '@/utils/time';
import { simulatedSettings } from '../../settings';
import { isActive } from '../chains/tron';
import { tronEnergy } from '../chains/tronEnergy';
import { askNode } from '../nodes/askNode';
import { getLedger } from '../nodes/ledger';
import type { ServiceReply, ServiceRequest } from '../server';

const CASH_BOX = String(TronWeb.address.fromPrivateKey('11'.repeat(32)));
const USDT = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
const PAYMENT_LIFE_MS = MINUTE;
const RENTAL_MS = 10 * MINUTE;
const PAUSE_MS = 2 * SECOND;
const FEE_LIMIT = 30_000_000;

/** In sun for one unit of energy. */
const TERMS = {
  lowEnergyCanBuy: 1000,
  topEnergyCanBuy: 5_000_000,
  sun_10m: 60,
  sun_1h: 70,
  sun_3h: 90,
  sun_1d: 120,
};
/** Orders have to be above this, whatever the terms say. */
const TOO_LITTLE = { TRX: 15_000, USDT: 32_000 };
const USDT_PER_TRX = 0.28;
/** In TRX, for the first TRX that an address ever gets. */
const NEW_ACCOUNT = 1.1;
/** An order in USDT begins with this much energy, which its own payment needs. It comes on top of what is asked for. */
const PAYMENT_ENERGY = 64_400;

interface Order {
  address: string;
  transaction: Types.Transaction;
  coin: Coin;
  energy: number;
  extraTrx: number;
  status: string;
}
const orders = new Map<string, Order>();

class Refusal extends Error {}

type Fields = Record<string, unknown>;

function requireFields(body: Fields, expected: Fields): void {
  for (const [name, value] of Object.entries(expected)) {
    if (body[name] !== value) throw new Refusal(`wrong parameter ${name}`);
  }
}

const requireKnown = (body: Fields) =>
  requireFields(body, { sourceFlag: simulatedSettings.tronifySourceFlag });

type Coin = keyof typeof TOO_LITTLE;

/** The fields of a price and of an order. Only orders in USDT also buy TRX. */
function readRequest(body: Fields) {
  requireKnown(body);
  const { fromAddress, pledgeNum, extraTrxNum } = body;
  if (typeof fromAddress !== 'string' || !TronWeb.isAddress(fromAddress))
    throw new Refusal('wrong parameter fromAddress');
  requireFields(body, {
    pledgeAddress: fromAddress,
    orderType: 'ENERGY',
    tradeType: 'fastTrade',
    pledgeDay: '0',
    pledgeHour: '0',
    pledgeMinute: '10',
  });
  const coin: Coin = extraTrxNum === undefined ? 'TRX' : 'USDT';
  if (typeof pledgeNum !== 'number' || !(pledgeNum > TOO_LITTLE[coin]) || pledgeNum > TERMS.topEnergyCanBuy)
    throw new Refusal('wrong parameter pledgeNum');
  const extraTrx = Number(extraTrxNum ?? 0);
  if (coin === 'USDT') {
    requireFields(body, { pledgeBandwidthNum: '0' });
    if (typeof extraTrxNum !== 'string' || !(extraTrx >= 0.8 && extraTrx <= 500))
      throw new Refusal('wrong parameter extraTrxNum');
  }
  const energy = pledgeNum + (coin === 'USDT' ? PAYMENT_ENERGY : 0);
  const energyTrx = (energy * TERMS.sun_10m) / 1_000_000;
  const accountTrx = isActive(getLedger('TRX'), fromAddress) ? 0 : NEW_ACCOUNT;
  return { fromAddress, coin, energy, extraTrx, energyTrx, accountTrx };
}

const toText = (amount: number) => String(Number(amount.toFixed(6)));
/** The rate is a live one: each request finds another price. */
let risen = 0;
function inUsdt({ energyTrx, extraTrx, accountTrx }: ReturnType<typeof readRequest>): number {
  risen += 0.000003;
  return (energyTrx + extraTrx + accountTrx) * USDT_PER_TRX + risen;
}

function price(body: Fields) {
  const request = readRequest(body);
  const { coin, energy, extraTrx, energyTrx, accountTrx } = request;
  const shared = { pledgeNum: energy, pledgeTrxNum: Number(toText(energyTrx)) };
  if (coin === 'TRX') return shared;
  return {
    ...shared,
    extraTrxNum: extraTrx,
    usdtModeAvailable: true,
    payCoinCode: 'USDT',
    payCoinAmt: toText(inUsdt(request)),
    purchaseEnergyFee: toText(energyTrx * USDT_PER_TRX),
    purchaseTRXFee: toText(extraTrx * USDT_PER_TRX),
    purchaseBandwidthFee: '0',
    activeAccountFee: toText(accountTrx * USDT_PER_TRX),
  };
}

const library = new TronWeb({ fullHost: 'http://unused' });

/** A test can refuse the field "expiration": the message is then the payment's life in milliseconds. */
async function order(body: Fields, { refusals }: ServiceRequest) {
  const request = readRequest(body);
  const { fromAddress, coin, energy, extraTrx, energyTrx } = request;
  // Who pays into an account that doesn't exist yet, or has none of the token, pays for that as well.
  const ledger = getLedger('TRX');
  for (const tokenId of [undefined, USDT])
    if (!ledger.getEntries(CASH_BOX, tokenId).length) ledger.fund(CASH_BOX, '1000', tokenId);
  const { blockID, block_header } = await askNode<{
    blockID: string;
    block_header: { raw_data: { number: number; timestamp: number } };
  }>('TRX', 'wallet/getblock', {});
  const { number, timestamp } = block_header.raw_data;
  const life = refusals.find(({ field }) => field === 'expiration')?.message;
  const blockHeader = {
    ref_block_bytes: number.toString(16).padStart(16, '0').slice(-4),
    ref_block_hash: blockID.slice(16, 32),
    timestamp,
    expiration: timestamp + Number(life ?? PAYMENT_LIFE_MS),
  };
  const { transactionBuilder } = library;
  const toUnits = (amount: number) => Math.round(amount * 1_000_000);
  const transaction =
    coin === 'TRX'
      ? await transactionBuilder.sendTrx(CASH_BOX, toUnits(energyTrx), fromAddress, { blockHeader })
      : (
          await transactionBuilder.triggerSmartContract(
            USDT,
            'transfer(address,uint256)',
            { txLocal: true, feeLimit: FEE_LIMIT, blockHeader },
            [
              { type: 'address', value: CASH_BOX },
              { type: 'uint256', value: toUnits(inUsdt(request)) },
            ],
            fromAddress,
          )
        ).transaction;
  const orderId = randomUUID();
  orders.set(orderId, { address: fromAddress, transaction, coin, energy, extraTrx, status: 'wait_pay' });
  return {
    orderId,
    platformAddr: CASH_BOX,
    pledgeNum: energy,
    pledgeTrxNum: Number(toText(energyTrx)),
    transaction,
  };
}

/** Runs later, unless the simulators end before. */
const later = (milliseconds: number, action: () => void) => void setTimeout(action, milliseconds).unref();

/**
 * Only takes the payment. A test can refuse two fields. "energy": the message is then the status that the order remains in,
 * "wait_sale" or "timeout". "payment": the message says after how many milliseconds the payment is broadcast.
 */
async function uploadHash({ orderId, fromHash, signedData }: Fields, { refusals }: ServiceRequest) {
  const known = orders.get(String(orderId));
  if (!known) throw new Refusal('no such order');
  if (known.status !== 'wait_pay') throw new Refusal('the order is already paid');
  const { address, transaction, coin, energy, extraTrx } = known;
  const { signature, ...prepared } = signedData as Types.SignedTransaction;
  if (fromHash !== transaction.txID || !isDeepStrictEqual(prepared, JSON.parse(JSON.stringify(transaction))))
    throw new Refusal('another transaction than the prepared one');
  const parts = [
    protoBytes(1, hexToBytes(transaction.raw_data_hex)),
    protoBytes(2, hexToBytes(signature[0] ?? '')),
  ];
  const ledger = getLedger('TRX');
  const early = coin === 'USDT' ? PAYMENT_ENERGY : 0;
  if (extraTrx) ledger.fund(address, String(extraTrx));
  tronEnergy.lend(address, early);
  const broadcast = () => ledger.send(address, Buffer.concat(parts).toString('hex'));
  const wait = Number(refusals.find(({ field }) => field === 'payment')?.message ?? 0);
  if (wait) later(wait, () => void broadcast());
  else
    try {
      await broadcast();
    } catch (error) {
      tronEnergy.lend(address, -early);
      throw new Refusal(String(error));
    }
  const end = refusals.find(({ field }) => field === 'energy')?.message;
  known.status = 'wait_deposit_send';
  later(wait + PAUSE_MS, () => {
    known.status = end ?? 'finish';
    if (end) return;
    tronEnergy.lend(address, energy - early);
    later(RENTAL_MS, () => tronEnergy.lend(address, -energy));
  });
  return {};
}

function listOrders(body: Fields) {
  requireKnown(body);
  requireFields(body, { orderType: 'ENERGY' });
  const size = Number(body.pageSize);
  const start = (Number(body.page) - 1) * size;
  const own = [...orders].filter(([, { address }]) => address === body.fromAddress).reverse();
  const page = own.slice(start, start + size);
  return {
    total: own.length,
    data: page.map(([orderId, { status }]) => ({ orderId, orderStatus: status })),
  };
}

function terms(body: Fields) {
  requireKnown(body);
  if (!TronWeb.isAddress(body.address)) throw new Refusal('wrong parameter address');
  return TERMS;
}

const ANSWERS: Readonly<Record<string, (body: Fields, request: ServiceRequest) => unknown>> = {
  pledgeConfig: terms,
  queryPreorderInfo: price,
  addTronRentRecord: order,
  uploadHash,
  mypayorder: listOrders,
};

/** Refusals have the same HTTP status as everything else. */
export async function answerRental(request: ServiceRequest): Promise<ServiceReply> {
  const answer = ANSWERS[request.path.split('/').at(-1) ?? ''];
  if (!answer) return { status: 404 };
  try {
    const data = await answer(request.body as Fields, request);
    return { body: { resCode: 100, resMsg: 'success', data } };
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { body: { resCode: 101, resMsg: error.message, data: null } };
  }
}
