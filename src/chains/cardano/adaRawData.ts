import { addressIndexToKeyId } from 'card-sdk/tx/keyId';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenInfo } from '@/coins/tokenId';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import type { RawData, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum AdaDataType {
  transfer = 'Transfer',
  delegate = 'Delegate',
  register = 'Register',
  registerAndDelegate = 'registerAndDelegate',
  deregister = 'Deregister',
  withdraw = 'Withdrawal',
  alwaysAbstain = 'AlwaysAbstain',
  message = 'Message',
}

export interface AdaTokenAmount {
  policyId: string;
  /** In hex, as the policy's ID. */
  assetName: string;
  /** In the token's smallest unit. */
  amount: string;
}

export interface AdaUtxo {
  txId: string;
  output_no: string;
  /** In ADA. */
  value: string;
  address: string;
  tokens?: AdaTokenAmount[];
  /** A payment that nobody knows the fate of spends it: the next one does too, so that the network takes one of them. */
  isDisputed?: boolean;
}

export interface AdaFeeInfo {
  /** For each byte, in ADA. */
  minFeeA: string;
  /** For each transaction, in ADA. */
  minFeeB: string;
  /** The last slot that can take the transaction, in hexadecimal. */
  ttl?: string;
}

/** The whole plan of a transaction: what the person confirms is what is signed. */
export interface AdaFee extends TxFee {
  utxos: AdaUtxo[];
  feeInfo: AdaFeeInfo;
  selectedUtxos: AdaUtxo[];
  /** What comes back, in lovelace. */
  changeLovelace: string;
  /** What goes along with a token, in ADA. */
  minAda?: string;
}

export interface AdaRawData extends RawData {
  fee?: Partial<AdaFee>;
  fromAddressKeyId?: string;
  signingMessage?: string;
  stakePoolId?: string;
  /** In ADA, as the amount that is withdrawn. */
  depositFee?: string;
  withdrawAmount?: string;
}

/** What the ledger keeps of whoever stakes, in ADA. */
export const DEPOSIT_ADA = '2';

/** The ledger takes none without it, whatever the offer says. */
export const getStakeDeposit = ({ depositFee }: AdaRawData): string =>
  depositFee && !new BigNumber(depositFee).isZero() ? depositFee : DEPOSIT_ADA;

export type AdaSignRequest = SignRequest<AdaRawData>;

export const parseAdaToLovelace = (amount: string): string => moveDecimal(amount, 6);
export const parseLovelaceToAda = (lovelace: string): string => moveDecimal(lovelace, -6);

export const AdaRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): AdaRawData => ({
    ...mapTransfer(sendData),
    fromAddressKeyId: sendData.selectedAddress.keyId,
    dataType: AdaDataType.transfer,
    isMax: sendData.isMax,
    tokenInfo: buildAdaTokenInfo(sendData.coinType, sendData.symbol ?? '', sendData.decimals ?? 0),
  }),

  mapRawDataFromSigningMessage: ({
    message,
    address,
    index,
  }: {
    message: string;
    address: string;
    index: number;
  }): AdaRawData => ({
    index,
    amount: '0',
    fromAddress: address,
    fromAddressKeyId: addressIndexToKeyId(CoinType.ADA, index),
    toAddress: address,
    dataType: AdaDataType.message,
    signingMessage: message,
    coinType: CoinType.ADA,
  }),
};
