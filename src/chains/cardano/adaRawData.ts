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
  /** In hex, like the policy ID. */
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
  /** A payment with an unknown outcome spends this output. The next one has to spend it too, so that only one is mined. */
  isDisputed?: boolean;
}

export interface AdaFeeInfo {
  /** The fee per byte, in ADA. */
  minFeeA: string;
  /** The base fee, in ADA. */
  minFeeB: string;
  /** The transaction expires after this slot. Hexadecimal. */
  ttl?: string;
}

/** Includes inputs and change, so that exactly what was confirmed is signed. */
export interface AdaFee extends TxFee {
  utxos: AdaUtxo[];
  feeInfo: AdaFeeInfo;
  selectedUtxos: AdaUtxo[];
  /** The change, in lovelace. */
  changeLovelace: string;
  /** The minimum ADA in a token output. */
  minAda?: string;
}

export interface AdaRawData extends RawData {
  fee?: Partial<AdaFee>;
  fromAddressKeyId?: string;
  signingMessage?: string;
  stakePoolId?: string;
  /** In ADA, like the withdrawn amount. */
  depositFee?: string;
  withdrawAmount?: string;
  ifRegistered?: Partial<AdaRawData>;
}

/** The refundable staking deposit, in ADA. */
export const DEPOSIT_ADA = '2';

/** A card's script takes 10,000 bytes, a third of them for all else. */
export const MOST_INPUTS_ON_CARD = 200;

/** The ledger always requires the deposit, even if the backend's offer doesn't mention it. */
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
