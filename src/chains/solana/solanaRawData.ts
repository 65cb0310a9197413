import { isToken } from '@/coins/coinType';
import { getTokenId } from '@/coins/tokenId';
import { ObjectUtils } from '@/utils/objects';
import type { RawData } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum SolDataType {
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  withdraw = 'Withdrawal',
  transfer = 'Transfer',
  /** Made by an application, to be signed. */
  transaction = 'Transaction',
  transactions = 'Transactions',
  message = 'Message',
  in = 'Login',
  /** Made by a service such as a swap, signed and sent from here. */
  sendSmartTransaction = 'SendSmartTransaction',
  /** Made by a payment gateway, signed here and sent by the gateway. */
  payTransaction = 'PayTransaction',
}

export enum DataEncoding {
  Base64 = 'base64',
  Hex = 'hex',
}

export interface SolanaRawData extends RawData {
  /** False while the recipient's account does not exist. */
  isRevealed?: boolean;
  dataEncoding?: DataEncoding;
  /** The node that takes the transaction, in place of the chain's own. */
  txRpcUrl?: string;
}

export const SolanaRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): SolanaRawData => ({
    ...mapTransfer(sendData),
    dataType: SolDataType.transfer,
    isRevealed: sendData.isRevealed,
  }),

  mapTokenRawDataFromSendData(sendData: SendData): SolanaRawData {
    const { coinType, symbol = '' } = sendData;
    const caller = 'mapTokenRawDataFromSendData';
    const contractAddress = isToken(coinType) ? getTokenId(coinType) : undefined;
    if (!contractAddress) throw new Error(`${caller} >>> invalid token type=${coinType}`);
    const decimals = ObjectUtils.checkNotNil(sendData.decimals, `${caller} >>> undefined decimals`);
    return {
      ...SolanaRawDataMapper.mapCoinRawDataFromSendData(sendData),
      tokenInfo: { symbol, contractAddress, decimals: String(decimals) },
    };
  },
};
