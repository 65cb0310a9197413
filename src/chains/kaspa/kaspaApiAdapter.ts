/*
 * Adapts the Bitcoin network adapter to Kaspa, where sizes are units of mass and a signed
 * transaction is hex of JSON text. Before signing, outputs are selected again if an edited fee no
 * longer fits them. After signing, the hex is parsed to compare its payment with what was
 * confirmed and to extract the transaction id and the places it spends. Parsing and selection are
 * left to KasSignDataMapper, so that both sides share one format.
 */
import { bytesToHex } from '@noble/hashes/utils.js';
import { payToAddrScript } from 'coin-packages/kaspa/address';
import { getTransactionId } from 'coin-packages/kaspa/transaction';
import { CoinType } from '@/coins/coinType.table';
import { placeOf, type SignedFacts } from '@/services/payments/paymentFacts';
import type { WalletMode } from '@/utils/cardId';
import { BitcoinApiAdapter, REFUSALS } from '../bitcoin/bitcoinApiAdapter';
import type { BtcRawData, BtcSignRequest } from '../bitcoin/btcRawData';
import { toSatoshi } from '../bitcoin/payment';
import { findLostOutputs } from '../bitcoin/places';
import { readPaymentBack } from '../bitcoin/readBack';
import type { SizeModel } from '../bitcoin/utxoCoins';
import type { Refusals } from '../wallet/broadcast';
import type { ReadBack } from '../wallet/readBack';
import { isCovered, KasSignDataMapper, LEAST_FEE_RATE, MAX_MASS, sizeOfPaymentTo } from './kasSignDataMapper';

/** The network side of Kaspa, which has its own size rules and transaction format. */
export class KaspaApiAdapter extends BitcoinApiAdapter {
  constructor(walletMode: WalletMode) {
    super(CoinType.KAS, walletMode);
  }

  protected override readonly leastFeeRate = LEAST_FEE_RATE;

  protected override readonly refusals: Refusals = [
    [/already (accepted|in the mempool)/i, 'known'],
    [/orphan is disallowed/i, 'placeTaken'],
    [/already spent by transaction/i, 'placeWaiting'],
    [/under the required amount/i, 'fee'],
    [/not standard|signature script/i, 'other'],
    ...REFUSALS,
  ];

  /**
   * A mass, not a number of bytes, to match the sizes from sizeOfPaymentTo and the least fee rate,
   * which is per unit of mass.
   */
  protected override readonly largestSize = MAX_MASS;

  protected override findSize({ toAddress }: BtcRawData): SizeModel {
    return sizeOfPaymentTo(toAddress);
  }

  override async readBack(confirmed: BtcRawData, signedData: string): Promise<ReadBack> {
    const { toAddress, fromAddress, amount, fee } = confirmed;
    const { inputs, outputs } = KasSignDataMapper.readTransactionHex(signedData).transaction;
    // Signed outputs hold scripts and no addresses, so the confirmed addresses are converted to
    // scripts for the comparison.
    const scriptOf = (address: string) => bytesToHex(payToAddrScript(address));
    const payment = {
      inputs: inputs.map(({ previousOutpoint: { transactionId: txId, index } }) => ({ txId, index })),
      outputs: outputs.map(output => ({
        script: output.scriptPublicKey.scriptPublicKey,
        amount: BigInt(output.amount),
      })),
    };
    // The full list of outputs is preferred to the selected ones, because the selection may have
    // been replaced before signing, and an input missing from the confirmed selection can still be
    // found in the full list.
    return readPaymentBack(payment, {
      fromAddress,
      utxos: fee?.utxos ?? fee?.selectedUtxos ?? [],
      outputs: [{ script: scriptOf(toAddress), amount: toSatoshi(amount) }],
      own: scriptOf(fromAddress),
    });
  }

  override async readSignedData(_rawData: BtcRawData, signedData: string): Promise<SignedFacts> {
    const message = KasSignDataMapper.readTransactionHex(signedData);
    const places = message.transaction.inputs.map(({ previousOutpoint: { transactionId, index } }) =>
      placeOf(transactionId, index),
    );
    // The id is computed from the signed message, so it is known without asking a node. The place
    // of the first input serves as the sequence.
    return { txId: getTransactionId(message), sequence: places[0], spends: { places } };
  }

  /** Selects outputs again: an edited fee may need more of them. */
  override async enrichSignRequestBeforeSigning(request: BtcSignRequest): Promise<BtcSignRequest> {
    const { rawData } = request;
    const { fee, amount, fromAddress } = rawData;
    // With 4 KAS selected and 1 KAS to pay, a fee of 3 leaves nothing and the selection stays. A
    // fee of 2.9 leaves 0.1 KAS, too little for change, so outputs are selected again.
    if (isCovered(rawData) || !fee?.utxos || !fee.amount)
      return super.enrichSignRequestBeforeSigning(request);
    const isFirst = findLostOutputs({ mainCoinType: this.mainCoinType, fromAddress });
    // If the funds are insufficient, the selection is undefined and the old outputs stay. The
    // checks made when the transaction is built then have the last word.
    const selectedUtxos =
      KasSignDataMapper.selectUtxos(fee.utxos, amount, fee.amount, isFirst) ?? fee.selectedUtxos;
    return super.enrichSignRequestBeforeSigning({
      ...request,
      rawData: { ...rawData, fee: { ...fee, selectedUtxos } },
    });
  }
}
