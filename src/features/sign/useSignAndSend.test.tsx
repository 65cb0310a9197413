/** Several signatures in a row, with the real confirmation. */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import type { RawData } from '@/chains/wallet/rawData';
import { CoinType } from '@/coins/coinType.table';
import { steadyNow } from '@/platform/steadyClock';
import { signedPayments } from '@/services/payments/signedPayments';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { LoadingContext } from '@/ui/loading/LoadingContext';
import { SAMPLE_REQUESTS } from './confirmation/gallery/requests';
import {
  api,
  closeResult,
  confirm,
  confirmButton,
  keys,
  prepareSigning,
  reject,
  renderInApp,
} from './testing';
import { ServiceType } from './txTrackingData';
import { type PreparedRequest, useSignAndSend } from './useSignAndSend';

const sign = vi.spyOn(keys, 'signData');
const send = vi.spyOn(api, 'sendTransaction');

beforeAll(prepareSigning);
afterEach(() => {
  sign.mockReset();
  send.mockReset();
});

type Road = ReturnType<typeof useSignAndSend>['signAndSend'];

interface Handle {
  current?: Road;
  other?: Road;
}

/** What covers the page, and how to leave it. */
const covers = new Map<string, (() => void) | undefined>();
const loading = {
  loading: false,
  addKey: (key: string, _title?: string, onCancel?: () => void) => void covers.set(key, onCancel),
  deleteKey: (key: string) => void covers.delete(key),
};

const options = {
  coinType: CoinType.ETH,
  defaultTrackingData: { serviceType: ServiceType.Earn },
  sentTxDelayInMils: 0,
};

function Caller({ road }: { road: Handle }) {
  const { signAndSend, element } = useSignAndSend(options);
  const other = useSignAndSend(options);
  road.current = signAndSend;
  road.other = other.signAndSend;
  return (
    <>
      {element}
      {other.element}
    </>
  );
}

function openScreen() {
  const road: Handle = {};
  const { unmount } = renderInApp(
    <LoadingContext value={loading}>
      <Caller road={road} />
    </LoadingContext>,
  );
  const callerOf =
    (name: keyof Handle): Road =>
    (...request) => {
      let answer: ReturnType<Road> = Promise.resolve(undefined);
      act(() => {
        answer = road[name]?.(...request) ?? answer;
      });
      return answer;
    };
  return { signAndSend: callerOf('current'), otherSignAndSend: callerOf('other'), unmount };
}

const ether = SAMPLE_REQUESTS.Ether.rawData;
const second = { ...ether, amount: '0.5' };

test('two requests in a row are each confirmed, signed and sent', async () => {
  sign.mockResolvedValueOnce('0xone').mockResolvedValueOnce('0xtwo');
  send.mockResolvedValueOnce('0x1').mockResolvedValueOnce('0x2');
  const { signAndSend } = openScreen();
  const first = signAndSend(ether);
  expect(await signAndSend(second)).toBeUndefined();
  await confirm();
  await closeResult();
  expect(await first).toEqual({ signedData: '0xone', txId: '0x1' });
  const next = signAndSend(second);
  await confirm();
  await closeResult();
  expect(await next).toEqual({ signedData: '0xtwo', txId: '0x2' });
  const amounts = sign.mock.calls.map((call: unknown[]) => (call[0] as { rawData: RawData }).rawData.amount);
  expect(amounts).toEqual([ether.amount, second.amount]);
});

test('two services of a page that ask at once are answered one by one', async () => {
  const { signAndSend, otherSignAndSend } = openScreen();
  const below = signAndSend(ether);
  await confirmButton();
  const above = otherSignAndSend(second);
  await waitFor(() => expect(screen.getAllByText('Cancel')).toHaveLength(2));
  fireEvent.click(screen.getAllByText('Cancel')[0] as HTMLElement);
  expect(await below).toBeUndefined();
  await waitFor(() => expect(screen.getAllByText('Cancel')).toHaveLength(1));
  await reject();
  expect(await above).toBeUndefined();
});

test('refusing a request, selecting another wallet, or leaving the screen ends the series', async () => {
  const { signAndSend, unmount } = openScreen();
  const refused = signAndSend(ether);
  await reject();
  expect(await refused).toBeUndefined();
  const ofOtherWallet = signAndSend(ether);
  await confirmButton();
  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU2')));
  expect(await ofOtherWallet).toBeUndefined();
  const left = signAndSend({ ...SAMPLE_REQUESTS.Message.rawData, dappInfo: undefined });
  await confirmButton();
  unmount();
  expect(await left).toBeUndefined();
  expect(await signAndSend(ether)).toBeUndefined();
  expect(sign).not.toHaveBeenCalled();
});

test('a payment whose screen was closed still shows its result, and one that is only signed isn’t sent', async () => {
  sign.mockResolvedValue('0xsigned');
  const { signAndSend, unmount } = openScreen();
  const signed = signAndSend(ether, { isBlockSendTx: true });
  await confirm();
  expect(await signed).toEqual({ signedData: '0xsigned', txId: '' });
  expect(send).not.toHaveBeenCalled();

  let answer: (txId: string) => void = () => {};
  send.mockReturnValue(new Promise(resolve => (answer = resolve)));
  const onTxSent = vi.fn();
  const left = signAndSend(ether, { onTxSent });
  await confirm();
  await waitFor(() => expect(send).toHaveBeenCalledOnce());
  unmount();
  expect(await left).toBeUndefined();
  await act(async () => answer('0xlate'));
  expect(onTxSent.mock.calls).toEqual([['0xlate']]);
});

test('an order that runs out can’t be confirmed any more, but what is being signed goes on', async () => {
  const { signAndSend } = openScreen();
  const onDataSignCanceled = vi.fn();
  const expired = signAndSend(ether, { validUntil: steadyNow() + 1500, onDataSignCanceled });
  await confirmButton();
  expect(await expired).toBeUndefined();
  expect(onDataSignCanceled.mock.calls[0]?.[0].name).toBe('RequestEndedError');

  let finish: (signedData: string) => void = () => {};
  sign.mockReturnValue(new Promise(resolve => (finish = resolve)));
  send.mockResolvedValue('0x1');
  const validUntil = steadyNow() + 3000;
  const paid = signAndSend(second, { validUntil });
  await screen.findByText(/−.0\.5/);
  await confirm();
  await waitFor(() => expect(steadyNow()).toBeGreaterThan(validUntil), { timeout: 4000 });
  await act(async () => finish('0xsigned'));
  await closeResult();
  expect(await paid).toEqual({ signedData: '0xsigned', txId: '0x1' });
});

function prepareLater() {
  let finish: (request: PreparedRequest) => void = () => {};
  const request = new Promise<PreparedRequest>(resolve => (finish = resolve));
  return { prepare: () => request, finish: (rawData: RawData) => act(async () => finish({ rawData })) };
}

test('a request that is prepared first covers the page, and a second press is ignored', async () => {
  const { signAndSend, unmount } = openScreen();
  const slow = prepareLater();
  const first = signAndSend(slow.prepare);
  expect(covers.size).toBe(1);
  expect(await signAndSend(ether)).toBeUndefined();
  await slow.finish(second);
  await screen.findByText(/−.0\.5/);
  expect(covers.size).toBe(0);
  await reject();
  expect(await first).toBeUndefined();

  const later = prepareLater();
  const ofOtherWallet = signAndSend(later.prepare);
  act(() => void store.dispatch(currentCardActions.cardSwitched('QDU3')));
  await later.finish(second);
  expect(await ofOtherWallet).toBeUndefined();

  const failed = signAndSend(async () => {
    throw new Error('nobody answers');
  });
  await expect(failed).rejects.toThrow('nobody answers');

  const left = signAndSend(() => new Promise(() => {}));
  unmount();
  expect(await left).toBeUndefined();
  expect(covers.size).toBe(0);
});

test('whoever doesn’t wait for the signature returns to the confirmation', async () => {
  let finish: (signedData: string) => void = () => {};
  sign.mockReturnValueOnce(new Promise(resolve => (finish = resolve))).mockResolvedValueOnce('0xsecond');
  send.mockResolvedValue('0x1');
  const { signAndSend } = openScreen();
  const paid = signAndSend(ether);
  await confirm();
  await waitFor(() => expect(covers.size).toBe(1));
  act(() => [...covers.values()].at(-1)?.());
  await act(async () => finish('0xfirst'));
  expect(send).not.toHaveBeenCalled();
  await confirm();
  await closeResult();
  expect(await paid).toEqual({ signedData: '0xsecond', txId: '0x1' });
});

test('whoever doesn’t wait for the preparation isn’t led to another page by it later', async () => {
  const { signAndSend } = openScreen();
  const openPage = vi.fn();
  expect(await signAndSend(async () => openPage)).toBeUndefined();
  expect(openPage).toHaveBeenCalledOnce();

  let finish: (next: () => void) => void = () => {};
  const left = signAndSend(() => new Promise(resolve => (finish = resolve)));
  act(() => [...covers.values()].at(-1)?.());
  expect(await left).toBeUndefined();
  await act(async () => finish(openPage));
  expect(openPage).toHaveBeenCalledOnce();
});

test.each([
  ['is in a block', 'mined'],
  ['can’t be any more, as another phone has taken its place', 'never'],
] as const)('an approval waits until the last one %s. What is needed then is asked anew', async (_, is) => {
  const { rawData } = SAMPLE_REQUESTS.Approval;
  const { fromAddress, toAddress: recipient } = rawData;
  signedPayments.add({ txId: '0x9', mainCoinType: CoinType.ETH, fromAddress, recipient, sequence: 1 });
  signedPayments.note('0x9', 'sent');
  const findPayment = vi.spyOn(api, 'findPayment').mockResolvedValue('sent');
  const { signAndSend } = openScreen();
  const prepare = vi.fn(async (isAgain: boolean) => ({ rawData: isAgain ? second : rawData }));
  const answer = signAndSend(prepare);
  await waitFor(() => expect(findPayment.mock.calls.length).toBeGreaterThan(1), { timeout: 3000 });
  expect(prepare).toHaveBeenCalledOnce();
  findPayment.mockResolvedValue(is);
  await screen.findByText(/−.0\.5/, undefined, { timeout: 3000 });
  await reject();
  expect(await answer).toBeUndefined();
  findPayment.mockRestore();
  signedPayments.eraseAll();
});

test('whoever has left while an approval was prepared isn’t waited for', async () => {
  const { rawData } = SAMPLE_REQUESTS.Approval;
  const { fromAddress, toAddress: recipient } = rawData;
  signedPayments.add({ txId: '0x9', mainCoinType: CoinType.ETH, fromAddress, recipient, sequence: 1 });
  signedPayments.note('0x9', 'sent');
  const findPayment = vi.spyOn(api, 'findPayment').mockResolvedValue('sent');
  const { signAndSend } = openScreen();
  const slow = prepareLater();
  const left = signAndSend(slow.prepare);
  act(() => [...covers.values()].at(-1)?.());
  expect(await left).toBeUndefined();
  await slow.finish(rawData);
  expect(findPayment).not.toHaveBeenCalled();
  findPayment.mockRestore();
  signedPayments.eraseAll();
});
