import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { type RawData, type SignRequest, type TxFee, TxOrigin } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';
import type { UnspentOutput } from './unspent';

export interface BtcFee extends TxFee {
  /** For each virtual byte, in coin units. */
  feeRate: string;
  /** What there was to choose from. */
  utxos: UnspentOutput[];
  /** What is spent, all of it. */
  selectedUtxos: UnspentOutput[];
}

export interface BtcRawData extends RawData {
  fee?: Partial<BtcFee>;
  /** The addresses whose outputs may be spent. */
  fromAddresses?: string[];
  isUsdtOmni?: boolean;
  /** Leaves outputs alone that carry inscriptions. */
  excludeInscription?: boolean;
  /** Spends what a payment that still waits has spent, so that only one of the two goes through. */
  isReplacement?: boolean;
}

export type BtcSignRequest = SignRequest<BtcRawData>;

export const BtcRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): BtcRawData => ({
    ...mapTransfer(sendData),
    fromAddresses: [sendData.selectedAddress.address],
    isUsdtOmni: sendData.coinType === CoinType.BTC_OMNI,
    excludeInscription: sendData.excludeInscription,
    txOrigin: sendData.txOrigin,
    isMax: sendData.isMax,
  }),
};

/** Whoever waits for the pay-in of an order watches one transaction: no other may take its place. */
export const isBtcOrderTx = ({ coinType, txOrigin }: Pick<RawData, 'coinType' | 'txOrigin'>): boolean =>
  isBtcCoin(getMainCoin(coinType)) && txOrigin === TxOrigin.Order;

/** Says that a transaction may be replaced by one that pays more (BIP 125). */
export const RBF_SEQUENCE = 0xfffffffd;
export const NO_RBF_SEQUENCE = 0xffffffff;

export const getBtcSequence = (rawData: RawData): number =>
  isBtcOrderTx(rawData) ? NO_RBF_SEQUENCE : RBF_SEQUENCE;
