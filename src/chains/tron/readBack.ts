import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import {
  decodeErc20TransferRecipient,
  decodeErc20TransferUnits,
  isErc20Transfer,
} from 'coin-packages/ethereum/erc20';
import { moveDecimal } from '@/coins/units';
import { readProto } from '@/utils/protobuf';
import type { ReadBack } from '../wallet/readBack';
import type { TronFee, TronRawData } from './tronRawData';
import { encodeRequest } from './tronSigning';
import { TronUtils } from './tronUtils';
import { TRX_DECIMALS } from './trxContracts';

/** Field numbers of a transaction's raw data. */
const Field = { refBlock: 1, refHash: 4, expiration: 8, contract: 11, timestamp: 14, feeLimit: 18 };

const describe = (rawData: Uint8Array): string =>
  (readProto(rawData).get(Field.contract) ?? [])
    .map(contract => (typeof contract === 'bigint' ? 'a number' : bytesToHex(contract)))
    .join();

/** The expiration time of a signed transaction, by the network's clock. */
export const readExpiration = (signed: string): number =>
  Number(
    readProto(hexToBytes(TronUtils.decodeProtobufSignedTxHex(signed).rawDataHex)).get(Field.expiration)?.[0],
  );

/** A contract's number, and the fields of its call. */
const TRANSFER = 1n;
const TRIGGER = 31n;

export interface PreparedPayment
  extends Pick<TronFee, 'refBlockBytes' | 'refBlockHash' | 'timestamp' | 'expiration'> {
  /** The contract of the token that is paid with. Undefined for TRX. */
  token?: string;
  to: string;
  /** In the smallest unit of the coin or token. */
  units: string;
  /** In sun. */
  feeLimit?: number;
}

/** Reads the payment in a transaction that a service has prepared. Whether there is more in it, its ID tells. */
export function readPayment(rawDataHex: string): PreparedPayment {
  const fields = readProto(hexToBytes(rawDataHex));
  const bytesOf = (message: typeof fields, field: number): Uint8Array => {
    const [value] = message.get(field) ?? [];
    if (!(value instanceof Uint8Array)) throw new Error(`readPayment >>> no field ${field}`);
    return value;
  };
  const contract = readProto(bytesOf(fields, Field.contract));
  const call = readProto(bytesOf(readProto(bytesOf(contract, 2)), 2));
  const [kind] = contract.get(1) ?? [];
  const [feeLimit] = fields.get(Field.feeLimit) ?? [];
  const shared = {
    refBlockBytes: bytesToHex(bytesOf(fields, Field.refBlock)),
    refBlockHash: bytesToHex(bytesOf(fields, Field.refHash)),
    timestamp: Number(fields.get(Field.timestamp)?.[0]),
    expiration: Number(fields.get(Field.expiration)?.[0]),
    ...(feeLimit !== undefined && { feeLimit: Number(feeLimit) }),
  };
  const toAddress = (bytes: Uint8Array) => TronUtils.fromHexAddress(bytesToHex(bytes));
  if (kind === TRANSFER)
    return { ...shared, to: toAddress(bytesOf(call, 2)), units: String(call.get(3)?.[0]) };
  const data = kind === TRIGGER ? `0x${bytesToHex(bytesOf(call, 4))}` : undefined;
  if (!isErc20Transfer(data) || data.length !== 2 + 2 * (4 + 32 + 32))
    throw new Error('readPayment >>> the prepared transaction is no payment');
  return {
    ...shared,
    token: toAddress(bytesOf(call, 2)),
    to: TronUtils.fromHexAddress(`41${decodeErc20TransferRecipient(data).slice(2)}`),
    units: String(decodeErc20TransferUnits(data)),
  };
}

/** The bandwidth fee isn't part of the signed bytes. */
export function readBack(rawData: TronRawData, signed: string): ReadBack {
  const bytes = hexToBytes(TronUtils.decodeProtobufSignedTxHex(signed).rawDataHex);
  const fields = readProto(bytes);
  const [feeLimit = 0n] = fields.get(Field.feeLimit) ?? [];
  const limit = moveDecimal(String(feeLimit), -TRX_DECIMALS);
  const { isEnergyRented, feeLimit: confirmedLimit = '0' } = rawData.fee ?? {};
  const others = [...fields.keys()].filter(field => !Object.values(Field).includes(field));
  return {
    fee: isEnergyRented ? '0' : limit,
    said: {
      ...(isEnergyRented && { limit: [Number(limit), Number(confirmedLimit)] }),
      call: [describe(bytes), describe(encodeRequest({ ...rawData, fullTransaction: undefined }))],
      more: [others.length, 0],
    },
  };
}
