import { bytesToHex } from '@noble/hashes/utils.js';
import { isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { RoAccountSdkAdapter } from '../wallet/ro/roAccountSdkAdapter';
import { tronAccount } from './chain';
import { TronDataType, type TronRawData, type TronSignRequest } from './tronRawData';
import { encodeRequest, requireBaseFee } from './tronSigning';
import { TronUtils } from './tronUtils';

const NAME = 'RoTronSdkAdapter';

export class RoTrxUnsupportedDataTypeError extends Error {
  override readonly name = 'RoTrxUnsupportedDataTypeError';
}

export class RoTrxTokenTypeMismatchError extends Error {
  override readonly name = 'RoTrxTokenTypeMismatchError';
}

function assertRequest({ dataType, coinType, amount, fee }: TronRawData): void {
  requireBaseFee(fee, name => `${NAME} >> ${name} is invalid.`);
  switch (dataType) {
    case TronDataType.transfer:
      if (isToken(coinType))
        throw new RoTrxTokenTypeMismatchError(
          `${NAME} >> transfer must not carry a token coinType, use trc20Transfer.`,
        );
      break;
    case TronDataType.trc20Transfer:
      break;
    default:
      throw new RoTrxUnsupportedDataTypeError(`${NAME} >> unsupported dataType=${dataType}`);
  }
  if (!amount)
    throw new Error(
      `${NAME}.${dataType === TronDataType.transfer ? 'transfer' : dataType} >> amount is invalid.`,
    );
}

/** Signs for Tron on the card that is held to the phone: the ID of a transaction that is built here. */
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
    return TronUtils.encodeToProtobufSignedTxHex(rawDataHex, serialized.slice(2));
  }
}
