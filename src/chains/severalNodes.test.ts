/**
 * Several nodes stand behind one address: the one that takes a payment is four seconds behind those that answered the
 * questions before it.
 */
import { expect, test, vi } from 'vitest';
import { MINUTE, SECOND } from '@/utils/time';
import { openTestWallets } from './testing';
import { CASES, confirm, getReceived, prepare, signAndSend } from './testing/everyNetwork';

const wallets = openTestWallets(undefined, 4 * SECOND);

const { now } = Date;
let leapt = 0;
vi.spyOn(Date, 'now').mockImplementation(() => now() + leapt);

test.each(Object.entries(CASES))('%s arrives, once', async (_name, given) => {
  const payment = await prepare(wallets, given);
  const before = await getReceived(payment);
  await signAndSend(payment, await confirm(payment));
  const arrived = (await getReceived(payment)).minus(before);
  // A place on some chains costs next to nothing, all the time.
  expect(arrived.minus(payment.amount).abs().lt('0.000001'), `${arrived} arrived`).toBe(true);
  // Some chains want a moment between two payments.
  leapt += MINUTE;
});
