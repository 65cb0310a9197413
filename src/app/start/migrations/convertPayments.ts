/**
 * Where earlier versions told what had become of signed payments: in three lists, and in the history. Here, each gets one state,
 * which `storedPayment.ts` reads.
 */
import { getRealm } from '@/database/getRealm';
import { RealmTransaction } from '@/database/records';
import { getMmkv } from '@/platform/keyValueStore';
import { NOT_RECORDED } from '@/services/history/settlePending';
import { isSameTxId, type SignedPayment } from '@/services/payments/paymentFacts';
import { readStoredJson } from '@/utils/storedJson';

interface Former extends SignedPayment {
  /** The IDs of those that it has taken the place of. */
  replaced?: string[];
  /** Those of them that were the same payment with a lower fee. */
  spedUp?: string[];
}

const SIGNED = 'paymentsSigned';
const GONE = 'paymentsGone';

/** Without what no reader could use: the addresses are restored after this. */
const read = (key: string): Former[] =>
  readStoredJson<(Former | null)[]>(getMmkv().getString(key), []).flatMap(entry =>
    typeof entry?.txId === 'string' ? entry : [],
  );

/** Each of those that it has replaced gets a record, and stands before it. */
function withReplaced({ replaced = [], spedUp = [], ...winner }: Former): SignedPayment[] {
  const { mainCoinType, fromAddress, recipient, sequence, signedAt } = winner;
  const place = { mainCoinType, fromAddress, sequence, signedAt };
  const others = replaced.filter(txId => !spedUp.includes(txId));
  return [
    ...others.map(txId => ({ ...place, txId, recipient: '', state: 'over' as const })),
    ...spedUp.map((txId, at) => ({
      ...{ ...place, txId, recipient, state: 'unclear' as const },
      speedsUp: spedUp[at + 1],
    })),
    { ...winner, ...(spedUp[0] && { speedsUp: spedUp[0] }) },
  ];
}

export function convertPayments(): void {
  const gone = read(GONE).map(({ txId, fromAddress }) => ({
    ...{ txId, fromAddress, mainCoinType: '', recipient: '' },
    ...{ signedAt: 0, state: 'over' as const },
  }));
  const signed = read(SIGNED).flatMap(withReplaced);
  const failed = getRealm().table(RealmTransaction).select({ where: "errorMessage != ''" });
  const payments = signed.map(payment => {
    const entry = failed.find(({ txId }) => isSameTxId(txId, payment.txId));
    if (!entry) return payment;
    // What nobody finds is in no block.
    return entry.errorMessage === NOT_RECORDED
      ? { ...payment, state: 'over' }
      : { ...payment, state: 'told', hasFailed: true };
  });
  const others = gone.filter(({ txId }) => !signed.some(payment => isSameTxId(payment.txId, txId)));
  getMmkv().set(SIGNED, JSON.stringify([...others, ...payments]));
  getMmkv().remove(GONE);
}
