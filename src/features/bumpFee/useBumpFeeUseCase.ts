/*
 * Checks whether a pending Bitcoin payment can be replaced and gathers what the replacement needs.
 * The phone's record of the signed payment says who was paid, and the backend's details only count
 * once they lead to the same transaction id. Further checks rule out confirmed payments and spent
 * outputs. Each refusal is thrown as an error, whose class decides what the dialog shows.
 */
import { CardVersionSupport } from 'card/services/cardVersionSupport';
import { BtcOrderTxIdStorage } from '@/chains/bitcoin/btcOrderTxIds';
import {
  type BumpFeeData,
  BumpFeeDataMapper,
  computeTxId,
  isChangeSpent,
  isRepeatable,
} from '@/chains/bitcoin/bumpFee';
import { fetchFeeRate } from '@/chains/bitcoin/feeRate';
import { withoutSpent } from '@/chains/bitcoin/places';
import { scriptOfAddress } from '@/chains/bitcoin/scriptOfAddress';
import type { AddressEntity } from '@/coins/addressEntity';
import { getCoinSymbolForApi } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { getCardRepository } from '@/database/cards/cardRepository';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { fetchBitcoinTransaction } from '@/services/history/bitcoinTransaction';
import { insist } from '@/services/http/unanswered';
import { signedPayments } from '@/services/payments/signedPayments';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { CardTypeMapper, getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { useTask } from '@/utils/hooks/useTask';

/** The card's firmware can't sign a replacement. */
export class SeVersionNotSupportBumpFeeError extends Error {
  override readonly name = 'SeVersionNotSupportBumpFeeError';
}

/**
 * A refusal that the user gets explained. The reason is arrived for a confirmed payment,
 * changeSpent when a later payment uses its outputs, and unproven when there is no signed record
 * or the details don't fit the id.
 */
export class PaymentNotReplaceableError extends Error {
  override readonly name = 'PaymentNotReplaceableError';

  constructor(readonly reason: 'arrived' | 'changeSpent' | 'unproven') {
    super(`The payment can't be replaced: ${reason}`);
  }
}

const NAME = 'useBumpFeeUseCase';

export interface Bump extends BumpFeeData {
  txId: string;
  sender: AddressEntity;
  recipient: string;
}

/**
 * Cards of the SWFlow type skip the check. An unknown version passes as well: the 0 only satisfies
 * the constructor, since the condition below needs a defined version.
 */
function requireFirmware(cardId: string): void {
  if (getQDFlowTypeByCardId(cardId) === QDFlowType.SWFlow) return;
  const { seVersion } = getCardRepository().findOneById(cardId) ?? {};
  const support = new CardVersionSupport(CardTypeMapper.mapFromCardId(cardId), seVersion ?? 0);
  if (seVersion !== undefined && !support.isSupportedBtcRbf())
    throw new SeVersionNotSupportBumpFeeError(`The firmware ${seVersion} signs no replacement`);
}

/** Recipient and amount come from the transaction signed on this phone, never from the backend. */
async function load({ coinType, txId, ...entry }: HistoryEntity): Promise<Bump> {
  const cardId = requireCurrentCardId(getStore().getState(), NAME);
  requireFirmware(cardId);
  // The record is required before any request, because without it the recipient couldn't be
  // confirmed.
  const signed = signedPayments.findOpen(txId);
  if (!signed) throw new PaymentNotReplaceableError('unproven');
  const symbol = getCoinSymbolForApi(coinType);
  if (!symbol) throw new Error(`${NAME} not supported coinType=${coinType}`);
  // The requests run together, and one failure rejects them all.
  const [detail, rate, toScript] = await Promise.all([
    fetchBitcoinTransaction(symbol, txId),
    fetchFeeRate(getCoinSymbolForApi(CoinType.BTC) ?? symbol),
    scriptOfAddress(),
  ]);
  // The id is a hash over inputs and outputs, so a changed recipient or amount, such as 0.39
  // instead of 0.3, gives another id. This has to pass before the details are used for a
  // replacement.
  if (computeTxId(detail, toScript) !== txId) throw new PaymentNotReplaceableError('unproven');
  const data = BumpFeeDataMapper.fromTransactionDetail(detail, rate, 8, toScript);
  const { fromAddress: address, recipient } = signed;
  const sender = getWalletRepository().findOneAddressByFilter({ cardId, coinType, address });
  const isWaiting =
    entry.transactionType === HistoryTransactionType.SEND &&
    entry.confirmations <= 0 &&
    !BtcOrderTxIdStorage.isOrderTx(txId);
  const people = { sender: address, recipient };
  // Comes before the checks for spent outputs, so that a confirmed payment is reported as arrived
  // even if its change has been used.
  if (detail.isConfirmed) throw new PaymentNotReplaceableError('arrived');
  const outputs = detail.vout.map((_, index) => ({ txId, output_no: String(index) }));
  // The recipient may be another wallet on this phone.
  const payers = signedPayments.findSenders();
  // withoutSpent leaves out the outputs that a payer is known to have used. Fewer than before
  // means that a payment from this phone spends one, even if the backend hasn't noticed.
  const isSpentHere = payers.some(payer => withoutSpent(payer, outputs).length < outputs.length);
  const isOwn =
    payers.some(({ fromAddress }) => fromAddress === recipient) ||
    !!getWalletRepository().findOneAddressByFilter({ cardId, address: recipient });
  // When the recipient is an own address, its output is checked like the change. The outputs of a
  // foreign recipient aren't checked here.
  const own = isOwn ? [address, recipient] : [address];
  if (isSpentHere || own.some(owner => isChangeSpent(detail.vout, owner, toScript)))
    throw new PaymentNotReplaceableError('changeSpent');
  // These cases have no explanation of their own, so the plain error leads to the general dialog.
  if (!sender || !isWaiting || !isRepeatable(data, detail.vout, people, toScript))
    throw new Error(`${NAME} >>> the payment can't be repeated. txId=${txId}`);
  return { ...data, txId, sender, recipient };
}

/** Loads the data that is needed to replace a payment. */
export const useBumpFeeUseCase = () =>
  useTask((entity: HistoryEntity) => insist(() => load(entity)), {
    // Logs and reports the error but returns the same object, as the dialog tells the cases apart
    // by class.
    toError(error) {
      console.error(`${NAME} >>>`, error);
      SentryWrapper.reportError(error, { domain: SentryDomain.Transaction, caller: NAME });
      return error;
    },
  });
