/**
 * Whoever runs a node or the backend may lie. One field of one answer at a time is wrong here while somebody pays; the
 * ledger tells what that has cost him, and whether he can pay once he is told the truth.
 *
 *   LIES=all npx vitest run --project logic src/chains/liars.test.ts     every lie about every field: half an hour
 */
import { LIES, Liar, type Lie } from 'simulators/services/liar';
import { expect, test, vi } from 'vitest';
import { BigNumber } from '@/utils/decimal';
import { messageOf } from '@/utils/texts';
import { HOUR, MINUTE } from '@/utils/time';
import type { AdaFee } from './cardano/adaRawData';
import { hearEarlier, openTestWallets, reach } from './testing';
import {
  CASES,
  confirm,
  getReceived,
  look,
  type Payment,
  prepare,
  refill,
  signAndSend,
  tokenIdOf,
} from './testing/everyNetwork';
import { SignedOtherwiseError } from './wallet/errors';
import type { RawData } from './wallet/rawData';

const liar = new Liar();
const wallets = openTestWallets(liar.carry);

/** Nobody waits for a test: pauses are leapt over. */
const { setTimeout: wait } = globalThis;
const { now } = Date;
const PAUSES = [500, 1500, 2000];
let leapt = 0;
vi.spyOn(Date, 'now').mockImplementation(() => now() + leapt);
vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) => {
  if (!PAUSES.includes(ms)) return wait(run, ms, ...rest);
  leapt += ms;
  return wait(run, 0);
});
for (const name of ['log', 'warn', 'error'] as const) vi.spyOn(console, name).mockImplementation(() => {});

async function send(payment: Payment, shown: RawData): Promise<void> {
  await signAndSend(payment, shown);
  // Some chains want a moment between two payments.
  leapt += MINUTE;
}

/** What is wrong with a payment during which somebody lies, and with the next one. */
async function payAmongLies(payment: Payment, lie: Lie): Promise<string[]> {
  const { wallet, coinType, fromAddress, amount, unsigned = 0 } = payment;
  const tokenId = tokenIdOf(coinType);
  const found: string[] = [];
  await refill(wallets.services, payment);
  const before = await look(coinType, fromAddress);
  const atFirst = await getReceived(payment);

  let shown: RawData | undefined;
  let failure: unknown;
  const start = Date.now();
  liar.lie = lie;
  try {
    shown = await confirm(payment);
    await send(payment, shown);
  } catch (error) {
    failure = error;
  }
  liar.lie = undefined;
  for (const [id, left] of await look(coinType, fromAddress)) {
    const gone = (before.get(id) ?? new BigNumber(0)).minus(left);
    const sent = shown && id === tokenId ? amount : 0;
    // On Cardano, some coins go along with a token, and the sheet says so.
    const { amount: fee = 0, minAda = 0 } = (shown?.fee ?? {}) as Partial<AdaFee>;
    const most = new BigNumber(sent).plus(id ? 0 : fee).plus(id ? 0 : minAda);
    if (gone.gt(most.plus(id ? 0 : unsigned))) found.push(`${most} shown, ${gone} ${id} gone`);
  }
  if (failure === undefined) return found;

  // Now everybody is honest again. Who isn't told that his payment got through pays once more.
  let obstacle: unknown;
  for (const pause of [0, HOUR]) {
    leapt += pause;
    obstacle = undefined;
    try {
      const next = await confirm(payment);
      const earlier = await hearEarlier(wallet, next);
      if (!earlier.some(({ fate, signedAt }) => fate === 'sent' && signedAt >= start))
        await send(payment, next);
      break;
    } catch (error) {
      obstacle = error;
    }
  }
  const paid = (await getReceived(payment)).minus(atFirst);
  const told = messageOf(failure).slice(0, 100);
  if (obstacle) found.push(`"${told}", and an hour later "${messageOf(obstacle).slice(0, 100)}"`);
  // A place on some chains costs next to nothing, all the time.
  else if (paid.minus(amount).abs().gt('0.000001'))
    found.push(`${paid} arrived for ${amount}, after "${told}"`);
  return found;
}

/** As if somebody between the sheet and the signature had changed what is signed. */
async function signAnother(payment: Payment, change: (shown: RawData) => Partial<RawData>): Promise<unknown> {
  const shown = await confirm(payment);
  return reach(payment.cardId, () =>
    payment.wallet.signData({ rawData: shown }, async sign => {
      const signed = await sign();
      Object.assign(shown, change(shown));
      return signed;
    }),
  );
}

/** No divisor of the number of lies, so that each has its turn. */
const STEP = 17;
const isWhole = process.env.LIES === 'all';

test.each(Object.entries(CASES))(
  '%s: a wrong answer never costs more than was shown, pays twice, or blocks later payments',
  async (_name, given) => {
    const { except, isStake } = given;
    const payment = await prepare(wallets, given);
    const { fromAddress } = payment;
    leapt += MINUTE;
    liar.forget();
    for (let payments = 0; payments < 2; payments += 1) await send(payment, await confirm(payment));

    const tenth = (amount = '0') => new BigNumber(amount).div(10).toFixed();
    const changes: ((shown: RawData) => Partial<RawData>)[] = [
      ...(isStake ? [] : [() => ({ toAddress: fromAddress })]),
      ({ amount, data }) => (data ? { data: `${data}00` } : { amount: tenth(amount) }),
      ...(given.unsigned ? [] : [({ fee }: RawData) => ({ fee: { ...fee, amount: tenth(fee?.amount) } })]),
    ];
    for (const change of changes)
      await expect(signAnother(payment, change)).rejects.toBeInstanceOf(SignedOtherwiseError);

    const lies = liar.fields
      .filter(({ field }) => !except?.test(field))
      .flatMap(place => (Object.keys(LIES) as Lie['says'][]).map((says): Lie => ({ ...place, says })));
    const found: string[] = [];
    for (const lie of lies.filter((_, index) => isWhole || index % STEP === 0)) {
      for (const fault of await payAmongLies(payment, lie))
        found.push(`${lie.question}, ${lie.field}, ${lie.says}: ${fault}`);
    }
    expect(found).toEqual([]);
  },
  isWhole ? HOUR : 2 * MINUTE,
);
