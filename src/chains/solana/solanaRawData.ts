import { isToken } from '@/coins/coinType';
import { getTokenId } from '@/coins/tokenId';
import { ObjectUtils } from '@/utils/objects';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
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

export interface SolanaFee extends TxFee {
  /** Which of the token programs runs the token; absent for SOL. */
  tokenProgramId?: string;
  tokenInfo?: { symbol: string; decimals: number; contractAddress: string };
  /** Whether the recipient has an account for what is sent. */
  revealed: boolean;
  /** The address is itself an account of this token. */
  isToAddressTokenAccount: boolean;
  blockhash: string;
  lastValidBlockHeight: number;
  /** In micro-lamports for each unit. */
  computeUnitPrice: string;
  computeUnitLimit: string;
}

export interface SolanaRawData extends RawData {
  fee?: Partial<SolanaFee>;
  /** False while the recipient's account does not exist. */
  isRevealed?: boolean;
  dataEncoding?: DataEncoding;
  /** The node that takes the transaction, in place of the chain's own. */
  txRpcUrl?: string;
  /** Where a stake is kept. */
  stakeAccount?: string;
  withdrawAmount?: string;
}

export interface SolanaSignRequest extends SignRequest<SolanaRawData> {
  latestBlockhashProvider?: { fetchBlockhash: () => Promise<string> };
}

export const SolanaRawDataMapper = {
  mapCoinRawDataFromSendData: (sendData: SendData): SolanaRawData => ({
    ...mapTransfer(sendData),
    dataType: SolDataType.transfer,
    isRevealed: sendData.isRevealed,
    isMax: sendData.isMax,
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
