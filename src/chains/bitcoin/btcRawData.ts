import { getMainCoin, isBtcCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { type RawData, type SignRequest, type TxFee, TxOrigin } from '../wallet/rawData';
import { mapTransfer, type SendData } from '../wallet/sendData';
import type { UnspentOutput } from './unspent';

export interface BtcFee extends TxFee {
  /** In coin units per virtual byte. */
  feeRate: string;
  /** All spendable outputs. */
  utxos: UnspentOutput[];
  /** The outputs that the transaction spends. */
  selectedUtxos: UnspentOutput[];
}

export interface BtcRawData extends RawData {
  fee?: Partial<BtcFee>;
  /** The addresses whose outputs may be spent. */
  fromAddresses?: string[];
  isUsdtOmni?: boolean;
  /** Doesn't spend outputs with inscriptions. */
  excludeInscription?: boolean;
}

export type BtcSignRequest = SignRequest<BtcRawData>;

export const BtcRawDataMapper = {
  mapRawDataFromSendData: (sendData: SendData): BtcRawData => ({
    ...mapTransfer(sendData),
    fromAddresses: [sendData.selectedAddress.address],
    isUsdtOmni: sendData.coinType === CoinType.BTC_OMNI,
    excludeInscription: sendData.excludeInscription,
    txOrigin: sendData.txOrigin,
  }),
};

/** Payments for orders must not be replaced: the partner waits for this very transaction. */
export const isBtcOrderTx = ({ coinType, txOrigin }: Pick<RawData, 'coinType' | 'txOrigin'>): boolean =>
  isBtcCoin(getMainCoin(coinType)) && txOrigin === TxOrigin.Order;

/** Allows a replacement with a higher fee (BIP 125). */
export const RBF_SEQUENCE = 0xfffffffd;
export const NO_RBF_SEQUENCE = 0xffffffff;

export const getBtcSequence = (rawData: RawData): number =>
  isBtcOrderTx(rawData) ? NO_RBF_SEQUENCE : RBF_SEQUENCE;
