import { getTransactionId } from 'coin-packages/kaspa/transaction';
import { CoinType } from '@/coins/coinType.table';
import type { WalletMode } from '@/utils/cardId';
import { BitcoinApiAdapter, REFUSALS } from '../bitcoin/bitcoinApiAdapter';
import type { BtcRawData, BtcSignRequest } from '../bitcoin/btcRawData';
import { type Choice, chooseOutputs } from '../bitcoin/chooseOutputs';
import { findLostOutputs } from '../bitcoin/places';
import type { UnspentOutput } from '../bitcoin/unspent';
import type { Refusals } from '../wallet/broadcast';
import { placeOf, type SignedFacts } from '../wallet/signedPayments';
import { isCovered, KasSignDataMapper, sizeOfPaymentTo, validMass } from './kasSignDataMapper';

/** The network side of Kaspa, which weighs transactions, and reads them in a form of its own. */
export class KaspaApiAdapter extends BitcoinApiAdapter {
  constructor(walletMode: WalletMode) {
    super(CoinType.KAS, walletMode);
  }

  protected override readonly refusals: Refusals = [
    [/already (accepted|in the mempool)/i, 'known'],
    [/orphan is disallowed/i, 'placeTaken'],
    [/already spent by transaction/i, 'placeWaiting'],
    [/under the required amount|not standard|signature script/i, 'other'],
    ...REFUSALS,
  ];

  protected override choose(rawData: BtcRawData, utxos: UnspentOutput[], feeRate: string): Choice {
    const size = sizeOfPaymentTo(rawData.toAddress);
    const choice = chooseOutputs(this.mainCoinType, rawData, utxos, feeRate, size);
    validMass(choice.vSize);
    return choice;
  }

  override async readSignedData(_rawData: BtcRawData, signedData: string): Promise<SignedFacts> {
    const message = KasSignDataMapper.readTransactionHex(signedData);
    const first = message.transaction.inputs[0]?.previousOutpoint;
    return { txId: getTransactionId(message), sequence: first && placeOf(first.transactionId, first.index) };
  }

  /** A higher fee may need more than what was chosen for the first one. */
  override async enrichSignRequestBeforeSigning(request: BtcSignRequest): Promise<BtcSignRequest> {
    const { rawData } = request;
    const { fee, amount, fromAddress } = rawData;
    if (isCovered(rawData) || !fee?.utxos || !fee.amount)
      return super.enrichSignRequestBeforeSigning(request);
    const isFirst = findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress });
    const selectedUtxos =
      KasSignDataMapper.selectUtxos(fee.utxos, amount, fee.amount, isFirst) ?? fee.selectedUtxos;
    return super.enrichSignRequestBeforeSigning({
      ...request,
      rawData: { ...rawData, fee: { ...fee, selectedUtxos } },
    });
  }
}
