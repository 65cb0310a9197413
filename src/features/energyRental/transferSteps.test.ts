/**
 * Walks the steps against the simulated service and network, ends at any point, and makes the same transfer again. The money
 * arrives once, and energy is paid for once.
 */
import { tronEnergy } from 'simulators/services/chains/tronEnergy';
import { beforeAll, expect, test, vi } from 'vitest';
import { createRawDataForSending } from '@/chains/createRawDataForSending';
import { openTestWallets, PHONE } from '@/chains/testing';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenAddress } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getTransactionRepository } from '@/database/transactions/transactionRepository';
import { keptRentals } from '@/services/energyRental/keptRentals';
import { PaymentMethod, PreorderStatus } from '@/services/energyRental/records';
import { NOT_RECORDED } from '@/services/history/settlePending';
import { DAY, MINUTE, SECOND } from '@/utils/time';
import { fetchPreorder } from './preorders';
import { RentalUploadError } from './rental';
import { type EnergyChoice, sendWithRentedEnergy, type TransferScreen } from './transferSteps';

const { TRX, TRX_USDT } = CoinType;
const RECIPIENT = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
/** Of the service. */
const CASH_BOX = 'TCLBgkbfVkJroVBJVqBEsxtPNQEQMTQCLQ';
const SERVICE = '/energy-rental/api/tronRent';

/** Which answer gets lost, and whether all later ones do, too. */
let loss = { at: 0, isForGood: false };
/**
 * Counts the answers since the last call of lose, so that a position in a transfer can be named by
 * its number.
 */
let answered = 0;
/**
 * Sees each reply after the request has been handled. A lost answer therefore means that the
 * service or the network may have acted, and only the caller doesn't know.
 */
const wallets = openTestWallets((request, reply) => {
  // These requests are neither counted nor lost, so they don't shift the numbers of the others.
  if (request.path.startsWith('/control')) return reply;
  answered += 1;
  // Position 0 loses nothing. A single loss can't match it, as the first answer already has number
  // 1, but "answered >= 0" would be true for every answer, so a lasting loss has to exclude it.
  const isLost = loss.isForGood ? loss.at > 0 && answered >= loss.at : answered === loss.at;
  return isLost ? { status: 502, body: {} } : reply;
});
const lose = (at: number, isForGood = false) => {
  loss = { at, isForGood };
  answered = 0;
};

/**
 * The address of the test wallet. It is only known once beforeAll has opened the wallet.
 */
let own = '';
/**
 * The notices shown with each signature asked for through the screen, in order. An empty string
 * stands for a signature without a notice.
 */
const seen: string[] = [];

const OPTIONS = {
  toAddress: RECIPIENT,
  /** Called when "Next" is pressed. */
  begin() {},
  /** What to do without the energy. */
  choice: 'leave' as EnergyChoice,
  /** Told each step. Closes the application by never answering. */
  end: async (_step: string) => {},
};

/** Confirms everything. */
async function transfer(amount: string, options: Partial<typeof OPTIONS> = {}): Promise<boolean> {
  const { toAddress, begin, choice, end } = { ...OPTIONS, ...options };
  const { wallet, address } = await wallets.open(PHONE, TRX_USDT);
  const fromAddress = AddressEntityFactory.createAddressEntity(TRX, 0, address);
  const sendData = { coinType: TRX_USDT, fromAddress: { address, balance: '1000' }, toAddress, amount };
  const preorderResult = await fetchPreorder({ ...sendData, fromAddress: address });
  // Without an available rental, the transfer starts as one that pays its fee in TRX. It may still
  // meet a rental that was kept earlier.
  const method =
    preorderResult.status === PreorderStatus.Available ? PaymentMethod.RentEnergyWithTRX : PaymentMethod.TRX;
  const rawData = createRawDataForSending({
    ...sendData,
    selectedAddress: fromAddress,
    walletEntity: { symbol: 'USDT', decimals: 6 },
  });
  const screen: TransferScreen = {
    async sign(request, notice) {
      // Comes before the notice is recorded, so a signature that is refused or closed at this step
      // leaves nothing in seen.
      await end('sign');
      seen.push(notice ?? '');
      return wallet.signData({ rawData: request });
    },
    async send(request, { signedBefore, onTxSent }) {
      await end('send');
      const fee = request.fee ?? (await wallet.estimateTxFee(request));
      const complete = { ...request, fee };
      // A signature made earlier is used again, as a new one could give the same transfer a second
      // ID.
      const signed = signedBefore ?? (await wallet.signData({ rawData: complete }));
      await wallet.sendSignedTransaction(complete, signed);
      onTxSent();
      return true;
    },
    ask: async () => choice,
    // The work is finished before the step is told, so closing the application here loses the
    // result but not what the work has done.
    async whileLoading(work) {
      const result = await work;
      await end('load');
      return result;
    },
  };
  const plan = { sendData, preorderResult, method };
  // Runs after the preorder and before the first step. Lost answers are counted from here, and
  // energy lent here isn't known to the preorder yet.
  begin();
  return sendWithRentedEnergy({ rawData, plan, fromAddress, wallet }, screen);
}

const balanceOf = async (coinType: CoinType, address: string) => {
  const { wallet } = await wallets.open(PHONE, coinType);
  return Number(await wallet.getBalance(coinType, address));
};
/**
 * Counts different payments, not requests: the same signed payment may be handed over several
 * times, and that is still one payment.
 */
const countPayments = async () => {
  const uploads = await wallets.services.requests(`${SERVICE}/uploadHash`);
  return new Set(uploads.map(({ body }) => (body as { fromHash: string }).fromHash)).size;
};

/**
 * The mock below is moved above the imports, so its function has to be created there as well.
 */
const refreshed = vi.hoisted(() => vi.fn(async () => {}));
vi.mock('@/chains/refreshHoldings', () => ({ readHoldings: () => {}, refreshAfterPayment: refreshed }));

/** The pauses between questions, and the longest wait for energy. */
const SHORT = new Map([
  [2 * SECOND, 1],
  [MINUTE, SECOND],
]);
/**
 * Taken before the stub replaces it. Otherwise the stub would call itself.
 */
const { setTimeout: wait } = globalThis;
// Shortens only the two listed durations: a pause of 2 seconds takes 1 millisecond, and a minute
// takes a second. Other delays keep their length.
vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) =>
  wait(run, SHORT.get(ms) ?? ms, ...rest),
);

// TRX pays for fees and rentals, and USDT is what the tests transfer.
beforeAll(async () => {
  own = (await wallets.open(PHONE, TRX)).address;
  await wallets.services.fund({ chain: 'TRX', address: own, amount: '5000' });
  const usdt = { chain: 'TRX', tokenId: getTokenAddress(TRX_USDT) };
  await wallets.services.fund({ ...usdt, address: own, amount: '5000' });
  // A transfer to somebody who has none needs twice the energy.
  await wallets.services.fund({ ...usdt, address: RECIPIENT, amount: '1' });
});
/** Nothing is left of earlier transfers. */
async function prepare(): Promise<void> {
  // Comes first, so that a loss set by the last transfer can't hit the requests that follow.
  lose(0);
  await wallets.services.reset();
  keptRentals.eraseAll();
  // Uses up whatever energy is left, because a transfer that has enough wouldn't rent any.
  tronEnergy.use(own, 1_000_000);
  seen.length = 0;
}

/** Makes a transfer that goes wrong, and then the same one again. If it has arrived, its next confirmation says so. */
async function repeat(amount: string, goWrong: () => Promise<unknown>): Promise<void> {
  await prepare();
  const before = await balanceOf(TRX_USDT, RECIPIENT);
  await goWrong();
  lose(0);
  // A first attempt may have sent the money although it looked like a failure. Then a second
  // transfer would pay twice, so it is only made if the balance hasn't changed.
  if ((await balanceOf(TRX_USDT, RECIPIENT)) === before) expect(await transfer(amount)).toBe(true);
  expect(await balanceOf(TRX_USDT, RECIPIENT)).toBeCloseTo(before + Number(amount), 6);
  // Covers both attempts together: the second one has to go on with the first one's payment.
  expect(await countPayments()).toBe(1);
}

test('after an end at any step, the same transfer goes on where it was', async () => {
  const steps: string[] = [];
  // A run without trouble collects the names of the steps. Their number sets how many places the
  // loop below closes at.
  await repeat('1', () => transfer('1', { end: async step => void steps.push(step) }));
  expect(steps.length).toBeGreaterThan(8);
  for (const [at, name] of steps.entries()) {
    const close = () =>
      new Promise<void>(resolve => {
        // Counts down the steps that still pass. With at = 2, two steps are answered, and the
        // third one resolves close and never returns, which leaves the transfer hanging as a
        // closed application would.
        let left = at;
        const end = () => (left-- ? Promise.resolve() : new Promise<void>(() => resolve()));
        // Not awaited, since a transfer that is closed never settles.
        void transfer('2', { end });
      });
    await repeat('2', close).catch(cause => {
      throw new Error(`closed at step ${at}, ${name}`, { cause });
    });
  }
}, 120_000);

test.each([
  ['one answer is lost', false],
  ['no answer comes any more', true],
])(
  'when %s, whichever it is, the same transfer can be made again',
  async (_, isForGood) => {
    let answers = 0;
    await repeat('3', async () => {
      const isSent = await transfer('3', { begin: () => lose(0) });
      // Copied at once, because the balance checks in repeat cause more answers.
      answers = answered;
      return isSent;
    });
    // Keeps the loop from passing after trying next to nothing.
    expect(answers).toBeGreaterThan(10);
    for (let at = 1; at <= answers; at++) {
      // Failing and succeeding are both fine for the disturbed transfer. What counts is checked by
      // repeat: the money arrives once, with one payment.
      const fail = () => transfer('4', { begin: () => lose(at, isForGood) }).catch(() => undefined);
      await repeat('4', fail).catch(cause => {
        throw new Error(`answer ${at} of ${answers} was lost`, { cause });
      });
    }
  },
  240_000,
);

/** Pays for energy that doesn't come within a minute, and leaves. */
async function payInVain(amount: string): Promise<void> {
  await prepare();
  const refusals = [{ field: 'energy', message: 'wait_sale' }];
  await wallets.services.fail({ path: `${SERVICE}/uploadHash`, refusals });
  // False, because the default choice is to leave when the energy is late.
  expect(await transfer(amount)).toBe(false);
}

test('whoever corrects a transfer waits for the energy that is paid, as it belongs to the address', async () => {
  await payInVain('5');
  // More than the 64,285 that a token transfer to a holder needs. It stands for the paid energy
  // arriving late.
  const begin = () => tronEnergy.lend(own, 70_000);
  expect(await transfer('6', { toAddress: CASH_BOX, begin })).toBe(true);
  expect(await countPayments()).toBe(1);
});

/**
 * Gives one entry for each listed transaction of this amount, so the length of the result also
 * shows duplicates. A test needs an amount that no other one uses.
 */
const listErrors = (amount: string) =>
  getTransactionRepository()
    .queryTxsByFilter({ wallets: [{ coinType: TRX_USDT, addresses: [own] }] })
    .filter(({ amountInfo }) => amountInfo.amount === amount)
    .map(({ errorMessage }) => errorMessage);

test('until it is sent, a transfer that waits for its energy is listed as failed', async () => {
  const list = () => listErrors('24');
  await payInVain('24');
  // The transfer burns nothing by itself, so its own sheet doesn’t warn.
  expect(seen).toEqual([expect.stringMatching(/^This pays for the energy/), '']);
  expect(list()).toEqual([NOT_RECORDED]);
  // Its signature has expired by now, and the next one has another ID. Nobody answers whether that one was sent.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 6 * MINUTE });
  await wallets.services.fail({ path: '/', contains: 'mutation sendTx', drop: true });
  // Whether this attempt fails doesn't matter, only how the transfer is listed afterwards.
  await transfer('24', { begin: () => tronEnergy.lend(own, 70_000) }).catch(() => {});
  // Still one entry, now without an error: the transfer may have been sent, so it can't be called
  // failed any more.
  expect(list()).toEqual([undefined]);
  tronEnergy.use(own, 1_000_000);
  await transfer('24');
  expect(list()).toEqual([undefined]);
  await wallets.services.reset();
  expect(await transfer('24', { begin: () => tronEnergy.lend(own, 70_000) })).toBe(true);
  expect(list()).toEqual([undefined]);
  vi.useRealTimers();
});

test('a payment that the service may have isn’t made beside a second one', async () => {
  await prepare();
  // As many times as upload tries, so each of its replies is lost and it ends with
  // RentalUploadError.
  await wallets.services.fail({ path: `${SERVICE}/uploadHash`, drop: true, times: 3 });
  await expect(transfer('11')).rejects.toThrow(RentalUploadError);
  // Its energy may be listed as paid.
  expect(listErrors('11')).toEqual([NOT_RECORDED]);
  expect(await transfer('12')).toBe(true);
  // The other transfer has to hand over the same payment again or find it made. A second hash here
  // would mean paying twice.
  expect(await countPayments()).toBe(1);
});

test('energy that is paid for is waited for, also while the service doesn’t answer', async () => {
  await payInVain('13');
  // No price can be fetched now, so the preorder offers no rental, and the transfer has to find
  // the kept one by itself.
  await wallets.services.fail({ path: SERVICE, status: 503 });
  const before = await balanceOf(TRX, own);
  // It comes while the transfer waits for it.
  let isLent = false;
  const end = async (step: string) => {
    // Lends once, at the first loading step. Lending at each one would hide a transfer that needs
    // more than was paid for.
    if (step === 'load' && !isLent) tronEnergy.lend(own, 70_000);
    isLent ||= step === 'load';
  };
  expect(await transfer('13', { end })).toBe(true);
  // Spending less than 1 TRX shows that the lent energy was used instead of burning TRX for it.
  expect(before - (await balanceOf(TRX, own))).toBeLessThan(1);
});

test('energy on its way that isn’t enough is said before more is paid', async () => {
  await payInVain('7');
  const [kept] = keptRentals.findHandedOver(own);
  if (!kept?.order.trxFeeInfo) throw new Error('nothing was kept');
  // Rewrites the kept rental as if it had been made for a transfer that needs only 30,000 energy,
  // which is less than the next one needs.
  keptRentals.keep({
    ...kept,
    order: { ...kept.order, trxFeeInfo: { ...kept.order.trxFeeInfo, txCostEnergy: 30_000 } },
  });
  seen.length = 0;
  await transfer('8');
  expect(seen[0]).toMatch(/isn’t enough for this transfer/);
  expect(await countPayments()).toBe(2);
});

const GONE = /paid for earlier can’t be used/;

/** Pays for energy that the service doesn't find. */
async function loseEnergy(amount: string, choice: EnergyChoice = 'leave'): Promise<void> {
  await prepare();
  // On this status, waitForEnergy returns 'never' instead of waiting until it is late.
  const refusals = [{ field: 'energy', message: 'timeout' }];
  await wallets.services.fail({ path: `${SERVICE}/uploadHash`, refusals });
  refreshed.mockClear();
  expect(await transfer(amount, { choice })).toBe(choice === 'send');
  // Nobody else knows of this payment.
  expect(refreshed).toHaveBeenCalledWith(PHONE, expect.objectContaining({ coinType: TRX, addresses: [own] }));
  // Also forgets the uploads so far, so later counts don't include the lost payment.
  await wallets.services.reset();
  seen.length = 0;
}

test.each([
  ['the same transfer', '14'],
  ['another one', '15'],
])('energy that never came is told of once, before %s pays for new energy', async (_, amount) => {
  await loseEnergy('14');
  // The notice is only done with once the user goes on. After a refusal, the next attempt has to
  // show it again.
  const refuse = async (step: string) => {
    if (step === 'sign') throw new Error('refused');
  };
  await expect(transfer(amount, { end: refuse })).rejects.toThrow('refused');
  expect(await transfer(amount)).toBe(true);
  // Without this, the energy rented a moment ago could serve the next transfer, and nothing would
  // be paid.
  tronEnergy.use(own, 1_000_000);
  expect(await transfer('16')).toBe(true);
  // One payment for the repeated transfer and one for '16'. The lost one was forgotten in
  // loseEnergy.
  expect(await countPayments()).toBe(2);
  expect(seen[0]).toMatch(GONE);
  expect(seen.filter(notice => GONE.test(notice))).toHaveLength(1);
});

test.each([
  ['the same transfer', '17'],
  ['another one', '18'],
])('energy that was given up and has come after all is used by %s', async (_, amount) => {
  await loseEnergy('17');
  expect(await transfer(amount, { begin: () => tronEnergy.lend(own, 70_000) })).toBe(true);
  expect(seen.filter(notice => GONE.test(notice))).toEqual([]);
  // Nothing is handed over again, as the late energy is enough.
  expect(await wallets.services.requests(`${SERVICE}/uploadHash`)).toEqual([]);
});

test('whoever has sent without the energy is told that it is lost, too', async () => {
  await loseEnergy('19', 'send');
  expect(await transfer('20')).toBe(true);
  expect(seen[0]).toMatch(GONE);
});

test('energy that came for one transfer and served another isn’t called lost', async () => {
  await loseEnergy('21');
  tronEnergy.lend(own, 70_000);
  expect(await transfer('22')).toBe(true);
  tronEnergy.use(own, 1_000_000);
  expect(await transfer('23')).toBe(true);
  // Both transfers together ask for two signatures through the screen, and neither tells of lost
  // energy.
  expect(seen).toHaveLength(2);
  expect(seen.filter(notice => GONE.test(notice))).toEqual([]);
});

test('once rented energy has gone back, the next one serves as well', async () => {
  await prepare();
  expect(await transfer('25')).toBe(true);
  // Takes back as much as the address has, which brings its limit to zero.
  tronEnergy.lend(own, -tronEnergy.of(own).limit);
  expect(await transfer('26')).toBe(true);
  expect(await countPayments()).toBe(2);
});

test('energy that another transfer has used is rented anew at once', async () => {
  await prepare();
  const before = await balanceOf(TRX_USDT, RECIPIENT);
  // Stops when the energy has been paid for and the transfer is signed but not sent.
  const end = async (step: string) => {
    if (step === 'send') throw new Error('closed');
  };
  await expect(transfer('9', { end })).rejects.toThrow('closed');
  tronEnergy.use(own, 1_000_000);
  // findPaymentState calls energy used up only from 15 seconds after the payment has expired. With
  // a life of a minute, that is after 75 seconds, so two minutes are enough.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * MINUTE });
  seen.length = 0;
  expect(await transfer('9')).toBe(true);
  vi.useRealTimers();
  expect(seen[0]).toMatch(GONE);
  expect(await countPayments()).toBe(2);
  expect(await balanceOf(TRX_USDT, RECIPIENT)).toBeCloseTo(before + 9, 6);
});

test('a rental is kept when the phone’s clock is days ahead of the network', async () => {
  await payInVain('10');
  const [kept] = keptRentals.findHandedOver(own);
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 2 * DAY });
  // If nothing was kept, the next check fails anyway.
  if (kept) keptRentals.keep(kept);
  expect(keptRentals.findHandedOver(own)).toHaveLength(1);
  vi.useRealTimers();
});
