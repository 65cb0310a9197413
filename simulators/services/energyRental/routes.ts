/**
 * Rents out energy on Tron. The chain's own library prepares its payments. The service submits them once it has also
 * received the transfer that needs the energy.
 */
import { randomUUID } from 'node:crypto';
import { TronWeb } from 'tronweb';
import { MINUTE } from '@/utils/time';
import { openTronTransaction } from '../chains/tron';
import { tronEnergy } from '../chains/tronEnergy';
import { askNode } from '../nodes/askNode';
import { getLedger } from '../nodes/ledger';
import type { Route, ServiceReply, ServiceRequest } from '../server';

const PATH = '/energy-rental/api/tronRent';
const CASH_BOX = String(TronWeb.address.fromPrivateKey('11'.repeat(32)));
const USDT = 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t';
const LIFE_MS = 10 * MINUTE;
/** Its own payment in USDT is a token transfer as well. */
const LEAST_ENERGY = 32_000;
const FEE_LIMIT = 30_000_000;

const TERMS = {
  isOpen: true,
  lowEnergyCanBuy: LEAST_ENERGY,
  lowTrxCanBuy: '2',
  trxPerEnergy: '0.00006',
  usdtPerEnergy: '0.000016',
  usdtPerTrx: '0.28',
};

interface Order {
  address: string;
  txID: string;
  rawDataHex: string;
  energy: number;
  extraTrx: number;
  isPaid: boolean;
}
const orders = new Map<string, Order>();

const refuse = (message: string): ServiceReply => ({ status: 400, body: { message } });
const library = new TronWeb({ fullHost: 'http://unused' });

async function order({ body }: ServiceRequest): Promise<ServiceReply> {
  const {
    fromAddress,
    pledgeEnergy,
    payWith,
    extraTrx = '0',
  } = body as {
    fromAddress: string;
    pledgeEnergy: number;
    payWith: 'TRX' | 'USDT';
    extraTrx?: string;
  };
  if (!TronWeb.isAddress(fromAddress)) return refuse('whom is it for?');
  if (!(pledgeEnergy >= LEAST_ENERGY)) return refuse('too little energy');
  // Who pays into an account that doesn't exist yet pays for that as well.
  const ledger = getLedger('TRX');
  if (!ledger.getEntries(CASH_BOX).length) ledger.fund(CASH_BOX, '1000');
  const { blockID, block_header } = await askNode<{
    blockID: string;
    block_header: { raw_data: { number: number; timestamp: number } };
  }>('TRX', 'wallet/getblock', {});
  const { number, timestamp } = block_header.raw_data;
  const blockHeader = {
    ref_block_bytes: number.toString(16).padStart(16, '0').slice(-4),
    ref_block_hash: blockID.slice(16, 32),
    timestamp,
    expiration: timestamp + LIFE_MS,
  };
  const price = payWith === 'TRX' ? TERMS.trxPerEnergy : TERMS.usdtPerEnergy;
  const units = Math.round(
    (pledgeEnergy * Number(price) + Number(extraTrx) * Number(TERMS.usdtPerTrx)) * 1_000_000,
  );
  const { transactionBuilder } = library;
  const transaction =
    payWith === 'TRX'
      ? await transactionBuilder.sendTrx(CASH_BOX, units, fromAddress, { blockHeader })
      : (
          await transactionBuilder.triggerSmartContract(
            USDT,
            'transfer(address,uint256)',
            { txLocal: true, feeLimit: FEE_LIMIT, blockHeader },
            [
              { type: 'address', value: CASH_BOX },
              { type: 'uint256', value: units },
            ],
            fromAddress,
          )
        ).transaction;
  const orderId = randomUUID();
  const { txID, raw_data_hex } = transaction;
  orders.set(orderId, {
    address: fromAddress,
    txID,
    rawDataHex: raw_data_hex,
    energy: pledgeEnergy,
    extraTrx: Number(extraTrx),
    isPaid: false,
  });
  return {
    body: {
      orderId,
      tronSendData: { amount: String(units / 1_000_000), to: CASH_BOX },
      tronFee: {
        refBlockBytes: blockHeader.ref_block_bytes,
        refBlockHash: blockHeader.ref_block_hash,
        timestamp,
        expiration: blockHeader.expiration,
        ...(payWith === 'USDT' && { feeLimit: FEE_LIMIT }),
      },
      fullTransaction: { txID, raw_data_hex },
      pledgeEnergy,
      ...(Number(extraTrx) && { requestExtraTrx: extraTrx }),
    },
  };
}

async function upload({ body }: ServiceRequest): Promise<ServiceReply> {
  const { orderId, fromAddress, tx1, tx2 } = body as Record<string, string>;
  const known = orders.get(orderId ?? '');
  if (!known || known.address !== fromAddress) return refuse('there is no such order');
  if (!tx1?.includes(known.rawDataHex)) return refuse('this is another payment than the prepared one');
  const ledger = getLedger('TRX');
  const transfer = openTronTransaction(tx2 ?? '');
  if (transfer.payer !== fromAddress || transfer.type !== 'TriggerSmartContract')
    return refuse('this is no transfer that needs the energy');
  if (known.isPaid) return { body: { isAccepted: true } };
  if (known.extraTrx) ledger.fund(fromAddress, String(known.extraTrx));
  // Who pays in USDT needs energy for that, too.
  tronEnergy.lend(fromAddress, known.energy);
  try {
    await ledger.send(fromAddress, tx1);
  } catch (error) {
    tronEnergy.lend(fromAddress, -known.energy);
    return refuse(String(error));
  }
  known.isPaid = true;
  return { body: { isAccepted: true } };
}

export const energyRentalRoutes: Route[] = [
  { method: 'POST', path: `${PATH}/preorder`, answer: () => ({ body: TERMS }) },
  { method: 'POST', path: `${PATH}/order`, answer: order },
  { method: 'POST', path: `${PATH}/upload`, answer: upload },
];
