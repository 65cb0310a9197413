import { getTokenAddress, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getTokenId } from '@/coins/tokenId';
import { ObjectUtils } from '@/utils/objects';
import type { RawData, RawDataTokenInfo, SignRequest, TxFee } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';

export enum TronDataType {
  transfer = 'Transfer',
  freeze = 'Freeze',
  freezeV2 = 'FreezeV2',
  unfreeze = 'Unfreeze',
  unfreezeV2 = 'UnfreezeV2',
  vote = 'Vote',
  reward = 'Reward',
  withdraw = 'Withdrawal',
  trc20Transfer = 'trc20Transfer',
  cancelUnfreeze = 'cancelUnfreeze',
}

export enum ResourceCode {
  BANDWIDTH = 'BANDWIDTH',
  ENERGY = 'ENERGY',
}

/** Amounts are in TRX, times in milliseconds. */
export interface TronFee extends TxFee {
  /** The reference block. */
  refBlockBytes: string;
  refBlockHash: string;
  /** The network's time: the phone's clock may be wrong. */
  timestamp: number;
  expiration: number;
  /** The maximum fee of a contract call. */
  feeLimit?: string;
  /** Energy was rented, so the fee limit is normally not used. */
  isEnergyRented?: boolean;
  tokenInfo?: { symbol: string; decimals: number };
}

export interface TronRawData extends RawData {
  /** The recipient of a token transfer; `toAddress` is the contract. */
  tokenTransferToAddress?: string;
  fee?: Partial<TronFee>;
  /** The resource to stake for: bandwidth or energy. */
  resourceCode?: ResourceCode;
  /** Votes go to `toAddress`: one for each TRX that is staked. */
  voteAmount?: number;
  /** In TRX. */
  unfreezeAmount?: string;
  /** For display: a withdrawal always pays out everything that is available. */
  withdrawAmount?: string;
  /** A transaction that a service has prepared, and identifies by this ID. */
  fullTransaction?: { txID: string };
}

/** The payment for rented energy. */
export const isTronifyRentalTx = (rawData: object): boolean =>
  'fullTransaction' in rawData && !!rawData.fullTransaction;

export type TronSignRequest = SignRequest<TronRawData>;

export const TronRawDataMapper = {
  mapRawDataFromSendData(sendData: SendData): TronRawData {
    const { coinType, toAddress, symbol, decimals } = sendData;
    const transfer = mapTransfer(sendData);
    if (!isToken(coinType)) return { ...transfer, dataType: TronDataType.transfer };
    return {
      ...transfer,
      toAddress: getTokenAddress(coinType),
      dataType: TronDataType.trc20Transfer,
      tokenInfo: TronRawDataMapper.mapTokenInfo(coinType, symbol, decimals),
      tokenTransferToAddress: toAddress,
    };
  },

  mapTokenInfo(coinType: CoinType, symbol = '', decimals?: number): RawDataTokenInfo {
    const caller = 'TronRawDataMapper.mapTokenInfo';
    return {
      symbol,
      decimals: String(ObjectUtils.checkNotNil(decimals, `${caller} decimals not found.`)),
      contractAddress: ObjectUtils.checkNotNull(getTokenId(coinType), `${caller} getTokenId not found.`),
    };
  },
};
