/** Requests from apps in the real confirmation: shown one by one, and each answered exactly once. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { TransactionRefusedError } from '@/chains/wallet/errors';
import { WalletFactory } from '@/chains/walletFactory';
import { CoinType } from '@/coins/coinType.table';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { DAPP, RECIPIENT, SAMPLE_REQUESTS, SENDER } from '@/features/sign/confirmation/gallery/requests';
import {
  api,
  closeResult,
  confirm,
  keys,
  prepareSigning,
  reject,
  renderInApp,
} from '@/features/sign/testing';
import { ServiceType } from '@/features/sign/txTrackingData';
import { steadyNow } from '@/platform/steadyClock';
import { signedPayments } from '@/services/payments/signedPayments';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { ToastContext } from '@/ui/toast/useShowToast';
import { delay } from '@/utils/delay';
import { LONGEST_COVER_MS } from '@/utils/timeout';
import { type Asker, DappRequestRejectedError, type ForeignRequest, SignFlowType } from './foreignRequest';
import { useForeignRequests } from './useForeignRequests';

// Shortens only this limit and keeps the module's other exports, so that the test with the silent
// network takes about a second.
vi.mock('@/utils/timeout', async original => ({ ...(await original<object>()), LONGEST_COVER_MS: 500 }));

const sign = vi.spyOn(keys, 'signData');
const send = vi.spyOn(api, 'sendTransaction');
const onCompleted = vi.fn();
const showToast = vi.fn();

beforeAll(prepareSigning);
afterEach(() => {
  for (const step of [sign, send, onCompleted, showToast]) step.mockReset();
  // The record of signed payments is shared by the tests. A payment left in it could bring up the
  // notice about an identical payment in a later test.
  signedPayments.eraseAll();
});

const PAGE = 'https://app.dexter.example';
/**
 * The index 4 reaches the signing only through this account, which lets the first test see that
 * the checked account was used.
 */
const asker: Asker = {
  origin: PAGE,
  accounts: [{ coinType: CoinType.ETH, address: SENDER.toLowerCase(), index: 4 }],
  trackingData: { serviceType: ServiceType.WalletConnect },
};

const rawData = { ...SAMPLE_REQUESTS.Ether.rawData, dappInfo: DAPP };

type Road = ReturnType<typeof useForeignRequests>;

/**
 * Puts the hook's latest result into road on each render, so that the tests can call ask and
 * withdraw from outside React, even after the page is gone.
 */
function Page({ asker, road }: { asker?: Asker; road: { current?: Road } }) {
  road.current = useForeignRequests(asker, { onCompleted });
  return road.current.element;
}

/**
 * Opens a page with the usual asker. Calling moveOn draws it again with another asker, or with
 * none, which is how a page or session goes away.
 */
function openPage() {
  const road: { current?: Road } = {};
  const draw = (next?: Asker) => (
    <ToastContext value={showToast}>
      <Page asker={next} road={road} />
    </ToastContext>
  );
  const { rerender, unmount } = renderInApp(draw(asker));
  let count = 0;
  const ask = (changes: Partial<ForeignRequest> = {}, prepare?: () => Promise<void>): Promise<string> => {
    const request = {
      id: ++count,
      origin: PAGE,
      rawData,
      signFlowType: SignFlowType.SignAndSend,
      ...changes,
    };
    // Turns both outcomes into text, so a refusal that a test awaits late is never an unhandled
    // rejection. Errors with a code show it, as in "refused: 4900", and others show their name, as
    // in "refused: DappRequestRejectedError".
    return Promise.resolve(road.current?.ask(request, prepare)).then(
      result => `answered: ${result}`,
      error => `refused: ${error.code ?? error.name}`,
    );
  };
  return { ask, road, unmount, moveOn: (next?: Asker) => rerender(draw(next)) };
}

const message = {
  rawData: { ...SAMPLE_REQUESTS.Message.rawData, dappInfo: DAPP },
  signFlowType: SignFlowType.OnlySign,
};
const isSheetOpen = () => !!screen.queryByTestId('cmm_btn_confirm_transaction');

test('one after the other: a message gets its signature, a payment its ID, a signed transaction stays here', async () => {
  // The results are used up in the order of signing, so each answer below shows which signature
  // its request has received.
  sign.mockResolvedValueOnce('0xsignature').mockResolvedValueOnce('0xraw').mockResolvedValueOnce('0xpaid');
  send.mockResolvedValue('0xid');
  const { ask } = openPage();
  const answers = [ask(message), ask({ signFlowType: SignFlowType.OnlySign }), ask()];
  await confirm();
  expect(await answers[0]).toBe('answered: 0xsignature');
  await waitFor(() => expect(isSheetOpen()).toBe(false));
  await closeResult();
  await confirm();
  expect(await answers[1]).toBe('answered: 0xraw');
  // The second argument of a send is the signed data. The transaction that was only to be signed
  // must not turn up there, though its page has received it.
  expect(send.mock.calls.map((call: unknown[]) => call[1])).not.toContain('0xraw');
  await confirm();
  expect(await answers[2]).toBe('answered: 0xid');
  await closeResult();
  expect(onCompleted).toHaveBeenCalledTimes(3);
  // Signs with the account that was checked, whatever the request contains.
  expect(sign.mock.calls.map((call: unknown[]) => (call[0] as { rawData: object }).rawData)).toMatchObject(
    Array(3).fill({ index: 4 }),
  );
});

test('each yes brings its coin in sight, also if nobody ever hears of the payment, and no refusal does', async () => {
  const coins = getWalletRepository();
  // The coin starts out disabled, so only a confirmation in this test can make isInSight() true.
  coins.createWallets('QDU1', [newTestWallet(CoinType.ETH, [SENDER], { enabled: false })]);
  const readCoin = () => coins.findOneByFilter({ cardId: 'QDU1', coinType: CoinType.ETH });
  const isInSight = () => readCoin()?.enabled;
  sign.mockResolvedValueOnce('0xsignature').mockResolvedValue('0xpaid');
  send.mockResolvedValueOnce('').mockReturnValue(new Promise(() => {}));
  const { ask } = openPage();
  const [refused] = [ask(message), ask(message), ask()];
  await reject();
  expect(await refused).toBe('refused: DappRequestRejectedError');
  expect(isInSight()).toBe(false);
  await confirm();
  await waitFor(() => expect(isInSight()).toBe(true));
  await closeResult();
  // Hides the coin again after the message was signed. Otherwise the last check would pass without
  // the payment having done anything.
  act(() => coins.updateEnabled(readCoin()?.walletId ?? '', false));
  await confirm();
  await waitFor(() => expect(isInSight()).toBe(true));
});

test('whoever is asked for the payment that he has just sent is told, unless that one is lost, or has failed', async () => {
  sign.mockResolvedValue('0xsigned');
  send.mockResolvedValue('0xsame');
  const { ask } = openPage();
  const same = { rawData: { ...rawData, amount: '0.31' } };
  const isTold = async (changes: Partial<ForeignRequest> = same) => {
    const answer = ask(changes);
    // The query below returns null while no sheet is open, which would count as "not told". The
    // wait at the end likewise keeps the next call from reading this sheet.
    await waitFor(() => expect(isSheetOpen()).toBe(true));
    const isTold = !!screen.queryByText(/You’ve just sent exactly the same/);
    await reject();
    await answer;
    await waitFor(() => expect(isSheetOpen()).toBe(false));
    return isTold;
  };
  expect(await isTold()).toBe(false);
  const paid = ask(same);
  await confirm();
  expect(await paid).toBe('answered: 0xsame');
  await closeResult();
  // Only the payment of 0.31 repeats the one just sent. The second request has the sample's amount
  // and the third is a message, so neither gets the notice.
  expect([await isTold(), await isTold({ rawData }), await isTold(message)]).toEqual([true, false, false]);
  const { mainCoinType, fromAddress } = { mainCoinType: CoinType.ETH, fromAddress: SENDER };
  signedPayments.add({ txId: '0xsame', mainCoinType, fromAddress, recipient: RECIPIENT });
  // With the three questions above, these make five rejections in a row since the confirmation,
  // which is all that Patience allows. One more isTold() would wait in vain for a sheet.
  for (const news of ['lost', 'failed'] as const) {
    signedPayments.note('0xsame', news);
    expect(await isTold()).toBe(false);
  }
});

// The first three rows fail in requireAccount: the origin differs, the address isn't among the
// accounts, or no account has the coin. The fourth keeps the coin and changes only the chain, so
// comparing accounts wouldn't find it. The last is already over when asked, since a validUntil
// equal to the present or earlier counts as ended.
test.each<[string, Partial<ForeignRequest>, string]>([
  ['another page', { origin: 'https://evil.example' }, '4900'],
  ['another account', { rawData: { ...rawData, fromAddress: RECIPIENT } }, '4100'],
  ['another coin', { rawData: { ...rawData, coinType: CoinType.SOL } }, '4901'],
  ['another network', { rawData: { ...rawData, chainId: '0x89' } as typeof rawData }, '4901'],
  ['another time', { validUntil: steadyNow() - 1 }, '4900'],
])(
  'a request for %s is refused without being shown, and nothing is prepared for it',
  async (_name, changes, code) => {
    const { ask } = openPage();
    const prepare = vi.fn();
    expect(await ask(changes, prepare)).toBe(`refused: ${code}`);
    expect(isSheetOpen()).toBe(false);
    // Preparing may open an alert, so a request that is refused anyway must not get that far.
    expect(prepare).not.toHaveBeenCalled();
  },
);

test('a request ends when its page closes, it expires, its sender cancels it, or the user refuses', async () => {
  const { ask, road, moveOn, unmount } = openPage();
  const refused = ask();
  await reject();
  expect(await refused).toBe('refused: DappRequestRejectedError');

  const withdrawn = ask({ id: 'gone' });
  await waitFor(() => expect(isSheetOpen()).toBe(true));
  act(() => road.current?.withdraw('gone'));
  expect(await withdrawn).toBe('refused: 4900');
  await waitFor(() => expect(isSheetOpen()).toBe(false));
  // Still valid when asked, so it has to end by itself about 50 ms later and not by the check on
  // arrival.
  expect(await ask({ validUntil: steadyNow() + 50 })).toBe('refused: 4900');

  const left = [ask(), ask()];
  await waitFor(() => expect(isSheetOpen()).toBe(true));
  // Both requests end, the one on the sheet and the one waiting behind it, because neither origin
  // matches the new asker.
  moveOn({ ...asker, origin: 'https://evil.example' });
  expect(await Promise.all(left)).toEqual(['refused: 4900', 'refused: 4900']);
  moveOn(asker);
  const closed = ask();
  await waitFor(() => expect(isSheetOpen()).toBe(true));
  // Still being prepared when the page is unmounted. It must be refused like the one on the sheet,
  // and so must the request that is made after the unmounting.
  const prepared = ask({}, () => delay(10));
  unmount();
  expect(await Promise.all([closed, prepared, ask()])).toEqual(Array(3).fill('refused: 4900'));
  expect(sign).not.toHaveBeenCalled();
});

test('a payment being signed when its page closes or its time runs out is sent and answered', async () => {
  // Lets the test decide when the signature arrives, so that the time can run out and the page can
  // close in between.
  let finish: (signedData: string) => void = () => {};
  sign.mockReturnValue(new Promise(resolve => (finish = resolve)));
  send.mockResolvedValue('0xid');
  const { ask, moveOn } = openPage();
  // Three seconds leave room to confirm before the request expires. The wait for the expiry needs
  // a longer timeout than the usual one for the same reason.
  const validUntil = steadyNow() + 3000;
  const answer = ask({ validUntil });
  await confirm();
  await waitFor(() => expect(sign).toHaveBeenCalledOnce());
  await waitFor(() => expect(steadyNow()).toBeGreaterThan(validUntil), { timeout: 4000 });
  // Signing has started, so RequestLine.end() only marks the request as forsaken and neither
  // refuses nor removes it.
  moveOn(undefined);
  await act(async () => finish('0xpaid'));
  // For the page's own records. It can't hear it any more.
  expect(await answer).toBe('answered: 0xid');
  await screen.findByText(/wasn’t told it was sent/);
  await closeResult();
  expect(send).toHaveBeenCalledOnce();
});

test('what the network would refuse by now ends, also while a card asks, and its page hears why', async () => {
  // The signature never comes, so nothing but the check for expiry can end this request.
  sign.mockReturnValue(new Promise(() => {}));
  const find = vi.spyOn(api, 'findExpiry').mockResolvedValue(undefined);
  const { ask } = openPage();
  const answer = ask();
  await confirm();
  await waitFor(() => expect(sign).toHaveBeenCalledOnce());
  // Up to here the network would have taken the transaction. The change comes after signing has
  // begun, so it is found only if the check is repeated meanwhile.
  find.mockResolvedValue('Blockhash not found');
  expect(await answer).toBe('refused: RequestExpiredError');
  expect(showToast.mock.calls).toEqual([['This request is no longer open.']]);
  find.mockRestore();
});

test('what the network would refuse by now ends, also if it was asked for while another request was open', async () => {
  const known = new Set<string>();
  let isLate = false;
  // As on Solana: only what a node would have taken before can expire.
  const find = vi.spyOn(api, 'findExpiry').mockImplementation(async ({ amount }) => {
    if (!isLate) known.add(amount);
    return isLate && known.has(amount) ? 'Blockhash not found' : undefined;
  });
  const { ask } = openPage();
  const first = ask(message);
  await waitFor(() => expect(isSheetOpen()).toBe(true));
  const next = ask({ rawData: { ...rawData, amount: '0.77' } });
  // Lets the waiting request be checked once while the other one is still open. Without this early
  // check, the amount 0.77 would never be in known, and the request could never count as expired.
  await act(() => delay(0));
  isLate = true;
  await reject();
  expect(await first).toMatch('refused');
  await waitFor(() => expect(showToast).toHaveBeenCalledOnce());
  expect(await next).toBe('refused: RequestExpiredError');
  find.mockRestore();
});

test('a page that moves on once a node has taken its payment was told', async () => {
  sign.mockResolvedValue('0xpaid');
  let land: (txId: string) => void = () => {};
  // The third argument reports that a node has taken the payment, while the returned promise stays
  // open until land is called. The page must get its answer between the two.
  send.mockImplementation((...[, , onTaken]: ((txId: string) => void)[]) => {
    onTaken?.('0xid');
    return new Promise(resolve => (land = resolve));
  });
  const read = vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xid' });
  const { ask, moveOn } = openPage();
  const answer = ask();
  await confirm();
  expect(await answer).toBe('answered: 0xid');
  // The page leaves after its answer but before the payment has landed, so the result must not say
  // that it wasn't told.
  moveOn(undefined);
  await act(async () => land('0xid'));
  await screen.findByText('Sent');
  expect(screen.queryByText(/wasn’t told it was sent/)).toBeNull();
  await closeResult();
  read.mockRestore();
});

test('a price that has run out once it is signed isn’t paid any more', async () => {
  let finish: (signedData: string) => void = () => {};
  sign.mockReturnValue(new Promise(resolve => (finish = resolve)));
  const read = vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xid' });
  const { ask } = openPage();
  // Unlike validUntil, which no longer matters once signing has begun, this end is checked again
  // between signing and sending.
  const priceEndsAt = steadyNow() + 3000;
  const onSigned = vi.fn();
  const answer = ask({ rawData: { ...rawData, priceEndsAt }, onSigned });
  await confirm();
  await waitFor(() => expect(sign).toHaveBeenCalledOnce());
  await waitFor(() => expect(steadyNow()).toBeGreaterThan(priceEndsAt), { timeout: 4000 });
  // The signature arrives after the price has ended, so a signed payment exists and must still not
  // be sent.
  await act(async () => finish('0xlate'));
  await screen.findByText('This price has expired. You haven’t paid anything.');
  fireEvent.click(screen.getByText('Got it'));
  expect(await answer).toBe('refused: SendTxError');
  expect(send).not.toHaveBeenCalled();
  // The application may end here, and the bill would count as paid.
  expect(onSigned).not.toHaveBeenCalled();
  read.mockRestore();
});

test('a shop’s payment is noted, also if a wallet without its coin is opened while it is signed', async () => {
  let finish: (signedData: string) => void = () => {};
  sign.mockReturnValue(new Promise(resolve => (finish = resolve)));
  send.mockResolvedValue('0xid');
  const read = vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xid' });
  const { ask } = openPage();
  const onSigned = vi.fn();
  const answer = ask({ onSigned });
  await confirm();
  await waitFor(() => expect(sign).toHaveBeenCalledOnce());
  const create = vi.mocked(WalletFactory.createWallet);
  const wallet = create(CoinType.ETH, 'QDU1');
  // From here on, creating any wallet fails, as it would for a card without this coin. The payment
  // must therefore finish with what it had before the switch.
  create.mockImplementation(() => {
    throw new Error('Not support coinType');
  });
  act(() => void store.dispatch(currentCardActions.cardSwitched('SW1')));
  await act(async () => finish('0xpaid'));
  expect(await answer).toBe('answered: 0xid');
  // Called exactly once, with the ID read from the signed data and the signed bytes themselves.
  expect(onSigned.mock.calls).toEqual([['0xid', '0xpaid']]);
  // The mock and the store outlive this test, so the wallet and the card are put back for the next
  // ones.
  create.mockReturnValue(wallet);
  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU1')));
  read.mockRestore();
});

test('a page isn’t told that a payment has failed while nobody knows', async () => {
  sign.mockResolvedValue('0xpaid');
  // After a timeout, the payment may or may not have reached the network. The page therefore gets
  // the ID read from the signed data and no error, which it could take as a reason to ask for a
  // second payment.
  send.mockRejectedValue(new Error('timeout'));
  const read = vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xlost' });
  const { ask } = openPage();
  const answer = ask();
  await confirm();
  fireEvent.click(await screen.findByText('Close'));
  expect(await answer).toBe('answered: 0xlost');
  read.mockRestore();
});

test('a page hears what became of a payment, also if the user has left while the network was silent', async () => {
  sign.mockResolvedValue('0xpoor');
  const refused = new TransactionRefusedError('too poor', 'funds');
  // With the limit of 500 ms set above, the refusal comes after 1000 ms. This leaves time to see
  // the message about the silent network and to close it first.
  send.mockImplementation(() => delay(2 * LONGEST_COVER_MS).then(() => Promise.reject(refused)));
  const read = vi.spyOn(api, 'readSignedData').mockResolvedValue({ txId: '0xlate' });
  const { ask } = openPage();
  const answer = ask();
  await confirm();
  await screen.findByText(/^No answer from the network yet/);
  expect(screen.queryByText('We can’t tell if it was sent')).toBeNull();
  fireEvent.click(screen.getByText('Close'));
  // The answer waits for the network's refusal and isn't settled by the closing of the sheet.
  expect(await answer).toBe('refused: SendTxError');
  read.mockRestore();
});

test('a page that keeps asking is limited, and blocked for a while after five refusals', async () => {
  const askNode = vi.spyOn(api, 'findExpiry');
  const { ask } = openPage();
  const answers = Array.from({ length: 100 }, () => ask());
  const isTooMuch = 'refused: -32005';
  // The line holds ten open requests, so of a hundred asked at once, the last ninety are refused
  // immediately.
  expect(await Promise.all(answers.slice(10))).toEqual(Array(90).fill(isTooMuch));
  // Requests that don't fit into the line must not cost a call to the node either.
  expect(askNode.mock.calls.length).toBeLessThanOrEqual(10);
  askNode.mockRestore();
  for (const answer of answers.slice(0, 5)) {
    await reject();
    expect(await answer).toBe('refused: DappRequestRejectedError');
  }
  // The fifth rejection uses up the patience, and the five requests still waiting are refused with
  // it, without being shown.
  expect(await Promise.all(answers.slice(5, 10))).toEqual(Array(5).fill(isTooMuch));
  // The line is empty again, so this refusal comes from the rest period, which lasts 30 seconds
  // from the last rejection.
  expect(await ask()).toBe(isTooMuch);
  await waitFor(() => expect(isSheetOpen()).toBe(false));
});

test('a page whose requests can’t be prepared is blocked in the same way: each one may open an alert', async () => {
  const { ask } = openPage();
  const prepare = vi.fn().mockRejectedValue(new DappRequestRejectedError());
  const answers: string[] = [];
  // Each answer is awaited, so that a failure is counted before the next request. Turns 0 to 4
  // reach prepare and fail there, while turns 5 and 6 are refused before it, which leaves five
  // calls.
  for (let turn = 0; turn < 7; turn += 1) answers.push(await ask({}, prepare));
  expect(answers.slice(5)).toEqual(Array(2).fill('refused: -32005'));
  expect(prepare).toHaveBeenCalledTimes(5);
});
