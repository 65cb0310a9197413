/** From a confirmation to its signature, whatever the user and the card do in between. */
import { UserCancelError } from 'card/errors/cardErrors';
import { beforeEach, expect, test, vi } from 'vitest';
import { convertToSystemError } from '@/chains/wallet/convertToSystemError';
import { EarlierSentError, TooLongForCardError } from '@/chains/wallet/errors';
import type { RawData } from '@/chains/wallet/rawData';
import { ColdWalletTransportType } from '@/chains/wallet/sdkAdapter';
import type { HoldCard, Wallet } from '@/chains/wallet/wallet';
import { CoinType } from '@/coins/coinType.table';
import { type ReportClient, setReportClient } from '@/platform/errorReports/sentryWrapper';
import { UserCancelByCardSigningError } from './cardSigning/signTxErrors';
import { RequestExpiredError } from './requestEndedError';
import { Signing, type SigningOwner } from './signing';

/**
 * The request as the site or page asks for it. `confirmed` adds a fee, so the tests can see which
 * of the two is signed.
 */
const rawData: RawData = { coinType: CoinType.ETH, fromAddress: '0x1', toAddress: '0x2', amount: '1' };
const confirmed = { ...rawData, fee: { amount: '0.1' } };
const { Bluetooth, NFC } = ColdWalletTransportType;

/** The card's answers, oldest first. */
let answers: { resolve: (signedData: string) => void; reject: (error: unknown) => void }[] = [];
// Tests leave unanswered signatures behind. Without this, `answers[0]` could belong to an earlier
// test.
beforeEach(() => {
  answers = [];
});

/**
 * Builds a signing with a fake wallet and page. Unless a test brings its own `reach`, a Bluetooth
 * card does nothing until the test runs an entry of `turns`.
 */
function open(transport?: ColdWalletTransportType, reach?: SigningOwner['withCard']) {
  // An answer is added only when `hold` runs the signing, so `answers` stays empty as long as the
  // card isn't asked.
  const signData = vi.fn((_request: object, hold: HoldCard = sign => sign()) =>
    hold(() => new Promise((resolve, reject) => answers.push({ resolve, reject }))),
  );
  const wallet = { signData, getColdWalletTransportType: () => transport } as unknown as Wallet;
  /** The queue for the card. */
  const turns: (() => Promise<unknown>)[] = [];
  // A failed action is passed to whoever asked for the card, while the turn itself still resolves.
  // Running a turn twice runs its action twice, like a repeated connection.
  const withCard = <T>(action: () => Promise<T>) =>
    new Promise<T>((resolve, reject) => turns.push(() => action().then(resolve, reject)));
  const owner = {
    onDataSigningConfirmed: vi.fn(),
    onDataSigningCancel: vi.fn(),
    onDataSigningError: vi.fn(),
    onSigningChange: vi.fn(),
    onDataSigned: vi.fn(),
    onConfirmationReopened: vi.fn(),
    withCard: reach ?? (withCard as SigningOwner['withCard']),
  };
  // The owner is wrapped in `current`, because `Signing` looks up the callbacks anew each time it
  // calls one.
  const signing = new Signing(wallet, rawData, { current: owner });
  return { signing, signData, turns, ...owner };
}

/**
 * `end` and `expire` differ only in the class of their error: just a `RequestExpiredError` stops a
 * signature that is already being made. `explain` leaves an error on the page that nobody has read
 * yet.
 */
const events = {
  confirm: signing => signing.onDataConfirmed(confirmed),
  reject: signing => signing.onDataRejected(new Error('no')),
  end: signing => signing.onRequestEnded(new Error('too late')),
  expire: signing => signing.onRequestEnded(new RequestExpiredError('unknown block')),
  authenticate: signing => signing.onUserAuthenticated(),
  cancel: signing => signing.onUserCanceled(),
  explain: signing => signing.handleSignDataError(new EarlierSentError('sent before')),
  fail: signing => signing.onErrorCanceled(new Error('lost')),
} satisfies Record<string, (signing: Signing) => void>;

// The events follow each other without a pause, so each row shows the state before the wallet has
// answered anything.
test.each<[(keyof typeof events)[], string, ColdWalletTransportType?]>([
  [[], 'CONFIRMING_TX_DATA'],
  [['confirm', 'authenticate'], 'SIGNING_TX_DATA'],
  [['confirm', 'authenticate'], 'SIGNING_TX_DATA', NFC],
  [['confirm', 'authenticate'], 'CONNECTING_CARD', Bluetooth],
  [['confirm', 'cancel'], 'CONFIRMING_TX_DATA'],
  [['reject'], 'IDLE'],
  [['confirm', 'reject', 'authenticate'], 'IDLE'],
  [['confirm', 'end', 'authenticate'], 'IDLE'],
  [['confirm', 'authenticate', 'end'], 'SIGNING_TX_DATA'],
  [['confirm', 'authenticate', 'expire'], 'IDLE'],
  // Somebody is reading that it was paid before.
  [['confirm', 'authenticate', 'explain', 'expire'], 'SIGNING_TX_DATA'],
  [['confirm', 'authenticate', 'fail'], 'IDLE'],
  // Late events change nothing.
  [['confirm', 'cancel', 'authenticate'], 'CONFIRMING_TX_DATA'],
  [['reject', 'confirm'], 'IDLE'],
  [['confirm', 'authenticate', 'reject'], 'SIGNING_TX_DATA'],
])('%j ends in %s', (names, state, transport) => {
  const { signing } = open(transport);
  for (const name of names) events[name](signing);
  expect(signing.read().signState).toBe(state);
});

const begin = (signing: Signing) => {
  events.confirm(signing);
  events.authenticate(signing);
};
/**
 * A timer runs after the promise steps that are already waiting, so whatever follows from an
 * answer has happened by then.
 */
const settle = () => new Promise(resolve => setTimeout(resolve));

test('the confirmed request is signed, and only once', async () => {
  const { signing, signData, onDataSigned, onSigningChange } = open();
  begin(signing);
  await settle();
  // The wallet has called `hold`, which sets this status just before the card is asked.
  expect(signing.read().signStatus).toBe('SIGNING');
  answers[0]?.resolve('0xsigned');
  await settle();
  expect(signData.mock.calls[0]?.[0]).toMatchObject({ rawData: confirmed });
  expect(onDataSigned.mock.calls).toEqual([['0xsigned', confirmed]]);
  // A press on the sheet that is just closing.
  events.cancel(signing);
  // The signing is over, so this second confirmation is ignored, and neither the wallet nor
  // `onSigningChange` hears of it.
  begin(signing);
  await settle();
  expect(signData).toHaveBeenCalledOnce();
  expect(onSigningChange.mock.calls).toEqual([[true]]);
});

test('nothing is said to be sent to the card while the network is asked', () => {
  const { signing, signData } = open();
  // This wallet never gets as far as `hold`, like one that still waits for the network.
  signData.mockReturnValue(new Promise(() => {}));
  begin(signing);
  expect(signing.read().signStatus).toBe('IDLE');
});

test.each([
  ['cancelled', (signing: Signing) => events.cancel(signing)],
  ['left', (signing: Signing) => signing.leave()],
])('a signature that comes after somebody has %s is dropped, and others can use the card', async (_, end) => {
  const { signing, turns, onDataSigned } = open(Bluetooth);
  begin(signing);
  // Runs the card's turn without awaiting it, as the signature is still open.
  const turn = turns[0]?.();
  await settle();
  end(signing);
  // The card hasn't answered, yet the turn ends, because the end of the try wins the race against
  // the signature. Otherwise nobody else could use the card.
  await turn;
  // The try is no longer the current one, so its signature goes nowhere.
  answers[0]?.resolve('0xlate');
  await settle();
  expect(onDataSigned).not.toHaveBeenCalled();
});

test('a cancelled wait for the card signs nothing, and the next one signs once', async () => {
  const { signing, signData, turns, onDataSigned } = open(Bluetooth);
  begin(signing);
  events.cancel(signing);
  begin(signing);
  // The first place in the queue belongs to the cancelled try. Its action throws before it reaches
  // the wallet, and that error must not cancel the second try.
  await expect(turns[0]?.()).resolves.toBeUndefined();
  expect(signing.read().signState).toBe('CONNECTING_CARD');
  const turn = turns[1]?.();
  await settle();
  answers[0]?.resolve('0xsigned');
  await turn;
  // The link is closed with an error, and the connection repeated.
  await turns[1]?.();
  // The repeated turn finds the signing over and throws before it asks the wallet again.
  expect(signData).toHaveBeenCalledOnce();
  expect(onDataSigned).toHaveBeenCalledOnce();
});

test('whoever doesn’t connect the card returns to the confirmation', async () => {
  // The connection fails before any action runs, so the cancellation comes from `withCard` and not
  // from the wallet.
  const { signing, onConfirmationReopened } = open(Bluetooth, async () => {
    throw new UserCancelError();
  });
  begin(signing);
  await settle();
  expect(signing.read().signState).toBe('CONFIRMING_TX_DATA');
  expect(onConfirmationReopened).toHaveBeenCalledOnce();
});

/**
 * What the wallet knows about the failed step. The report has to contain the code and the input
 * again.
 */
const place = { domainCode: '31', path: 'a file', inputData: { amount: '1' } };

// The columns are the cause, the class of the error shown, the number of reports, and the state
// after somebody has read it. The second cause counts as a cancellation at the card, so it isn't
// reported and can be tried again.
test.each([
  [new TooLongForCardError(), TooLongForCardError, 1, 'IDLE'],
  [new Error('returnCode: 7f00'), UserCancelByCardSigningError, 0, 'CONFIRMING_TX_DATA'],
])(
  'an error is explained to the user, and reported to the maker: %s',
  async (cause, shown, reports, next) => {
    const captureError = vi.fn<ReportClient['captureError']>();
    setReportClient({ captureError } as unknown as ReportClient);
    const { signing, onDataSigningError, onSigningChange } = open();
    begin(signing);
    await settle();
    // The wallet wraps its errors this way. The page gets the explained error, the report the
    // original cause.
    answers[0]?.reject(convertToSystemError(cause, place));
    await settle();
    const { error } = signing.read();
    expect(error).toBeInstanceOf(shown);
    expect(captureError).toHaveBeenCalledTimes(reports);
    if (reports)
      expect(captureError.mock.lastCall).toMatchObject([
        cause,
        { extras: { inputData: { amount: '1' } }, tags: { domain_code: '31', state_code: '399' } },
      ]);
    // The error alone doesn't change the state. Only when somebody has read it does the request
    // end or return to its confirmation.
    signing.onErrorCanceled(error as Error);
    expect(signing.read().signState).toBe(next);
    // The numbers match the reports: a cancellation at the card isn't passed on as an error of the
    // request either.
    expect(onDataSigningError).toHaveBeenCalledTimes(reports);
    // Only a request that returns to its confirmation isn't being signed any more.
    expect(onSigningChange.mock.lastCall).toEqual([next === 'IDLE']);
  },
);
