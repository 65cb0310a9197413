import { isToken } from '@/coins/coinType';
import { getTokenId } from '@/coins/tokenId';
import { ObjectUtils } from '@/utils/objects';
import type { AssetChange } from '../wallet/assetChange';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum SolDataType {
  delegate = 'Delegation',
  undelegate = 'Undelegation',
  withdraw = 'Withdrawal',
  transfer = 'Transfer',
  /** From a dApp, for signing only. */
  transaction = 'Transaction',
  transactions = 'Transactions',
  message = 'Message',
  in = 'Login',
  /** From a service such as a swap; signed and broadcast by this wallet. */
  sendSmartTransaction = 'SendSmartTransaction',
  /** From a payment gateway; signed here, and broadcast by the gateway. */
  payTransaction = 'PayTransaction',
}

export enum DataEncoding {
  Base64 = 'base64',
  Hex = 'hex',
}

export interface SolanaFee extends TxFee {
  /** The token's program (SPL Token or Token-2022); absent for SOL. */
  tokenProgramId?: string;
  tokenInfo?: { symbol: string; decimals: number; contractAddress: string };
  /** Whether the recipient's account exists. */
  revealed: boolean;
  /** The entered address is a token account, not a wallet. */
  isToAddressTokenAccount: boolean;
  blockhash: string;
  lastValidBlockHeight: number;
  /** In micro-lamports per compute unit. */
  computeUnitPrice: string;
  computeUnitLimit: string;
}

export interface SolanaRawData extends RawData {
  fee?: Partial<SolanaFee>;
  /** False while the recipient's account does not exist. */
  isRevealed?: boolean;
  dataEncoding?: DataEncoding;
  /** A private relay for the broadcast (MEV protection). */
  txRpcUrl?: string;
  /** The stake's account. */
  stakeAccount?: string;
  withdrawAmount?: string;
  /** All that the transaction pays, where its instructions have been checked for it. */
  payment?: Pick<AssetChange, 'coinType' | 'symbol' | 'amount'>;
}

export interface SolanaSignRequest extends SignRequest<SolanaRawData> {
  latestBlockhashProvider?: { fetchBlockhash: () => Promise<string> };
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
