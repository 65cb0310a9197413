import { bytesToHex, hexToBytes } from '@noble/hashes/utils.js';
import { moveDecimal } from '@/coins/units';
import { readProto } from '@/utils/protobuf';
import type { ReadBack } from '../wallet/readBack';
import type { TronRawData } from './tronRawData';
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
