/*
 * Checks a Tron request, encodes it to raw data and has the Ro card sign the transaction ID
 * derived from those bytes. The signature is then joined to the same bytes, so the order in
 * signData matters: check, encode, hash, sign, assemble. A request that fails the check never
 * reaches the card.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { tronAccount } from './chain';
import { TronDataType, type TronRawData, type TronSignRequest } from './tronRawData';
import { encodeRequest, requireBaseFee } from './tronSigning';
import { TronUtils } from './tronUtils';
import { findMissing, isTrxKind, toTrxRequest } from './trxContracts';

const NAME = 'RoTronSdkAdapter';

export class RoTrxUnsupportedDataTypeError extends Error {
  override readonly name = 'RoTrxUnsupportedDataTypeError';
}

export class RoTrxTokenTypeMismatchError extends Error {
  override readonly name = 'RoTrxTokenTypeMismatchError';
}

function assertRequest(rawData: TronRawData): void {
  const { dataType, coinType, amount, fee } = rawData;
  requireBaseFee(fee, name => `${NAME} >> ${name} is invalid.`);
  const isTokenTransfer = dataType === TronDataType.trc20Transfer;
  if (!isTokenTransfer && !isTrxKind(dataType))
    throw new RoTrxUnsupportedDataTypeError(`${NAME} >> unsupported dataType=${dataType}`);
  // A plain transfer moves TRX, so a token's amount would be taken as an amount of TRX.
  if (dataType === TronDataType.transfer && isToken(coinType))
    throw new RoTrxTokenTypeMismatchError(
      `${NAME} >> transfer must not carry a token coinType, use trc20Transfer.`,
    );
  // Only the other kinds go through toTrxRequest. A token transfer with an empty amount ends in
  // "RoTronSdkAdapter.trc20Transfer >> amount is invalid."
  const missing = isTokenTransfer ? !amount && 'amount' : findMissing(toTrxRequest(rawData));
  const name = dataType === TronDataType.transfer ? 'transfer' : dataType;
  if (missing) throw new Error(`${NAME}.${name} >> ${missing} is invalid.`);
}

/** Signs for Tron on the Ro card: the ID of a transaction that is built here. */
export class RoTronSdkAdapter extends RoAccountSdkAdapter {
  constructor() {
    super(CoinType.TRX, tronAccount);
  }

  /** Resolves to the signed transaction in hex. */
  async signData(request: TronSignRequest): Promise<string> {
    assertRequest(request.rawData);
    const rawDataHex = bytesToHex(encodeRequest(request.rawData));
    const txId = TronUtils.decodeTxIdFromRawDataHex(rawDataHex);
    const { serialized } = await this.signRecoverable(request, `0x${txId}`);
    // Drops the leading 0x, as the raw data has none either.
    return TronUtils.encodeToProtobufSignedTxHex(rawDataHex, serialized.slice(2));
  }
}
