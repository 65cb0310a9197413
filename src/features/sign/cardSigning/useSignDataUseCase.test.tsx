/*
 * Runs the signing hook with mocked wallets and checks its status while a signing is under way and
 * its error after one fails. Both tests render the hook inside the store's provider and start the
 * flow through the hook's result.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { convertToSystemError } from '@/chains/wallet/convertToSystemError';
import { TooLongForCardError } from '@/chains/wallet/errors';
import type { HoldCard, Wallet } from '@/chains/wallet/wallet';
import { type ReportClient, setReportClient } from '@/platform/errorReports/sentryWrapper';
import { store } from '@/state/store';
import { UserCancelByCardSigningError } from './signTxErrors';
import { useSignDataUseCase } from './useSignDataUseCase';

/**
 * Wrapped around the cause by convertToSystemError. The input data and the domain code are
 * expected again in the report.
 */
const place = { domainCode: '31', path: 'a file', inputData: { amount: '1' } };

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

test('nothing is said to be sent to the card while the network is asked', async () => {
  // The wallet calls hold once it needs the card, and until then the status has to be IDLE.
  // Reading result here works because the function first runs after renderHook has returned.
  const signData = async (_: unknown, hold: HoldCard = sign => sign()) => {
    expect(result.current.signStatus).toBe('IDLE');
    // A promise that never settles keeps the request at the card, so the test can see SIGNING.
    return hold(() => new Promise(() => {}));
  };
  const { result } = renderHook(() => useSignDataUseCase({ signData } as unknown as Wallet, () => {}), {
    wrapper,
  });
  act(() => void result.current.signDataFlow({} as never));
  await waitFor(() => expect(result.current.signStatus).toBe('SIGNING'));
});

test.each([
  [new TooLongForCardError(), TooLongForCardError, 1],
  [new Error('returnCode: 7f00'), UserCancelByCardSigningError, 0],
])('an error is explained to the user, and reported to the maker: %s', async (cause, shown, reports) => {
  const captureError = vi.fn<ReportClient['captureError']>();
  // Each case sets its own client, so its count of reports starts at zero.
  setReportClient({ captureError } as unknown as ReportClient);
  const wallet = { signData: vi.fn(), getColdWalletTransportType: () => undefined } as unknown as Wallet;
  vi.mocked(wallet.signData).mockRejectedValue(convertToSystemError(cause, place));
  const { result } = renderHook(() => useSignDataUseCase(wallet, () => {}), {
    wrapper,
  });
  // The flow has to handle the rejection itself: if it passed it on, the test would fail here.
  await act(() => result.current.signDataFlow({} as never));
  expect(result.current.error).toBeInstanceOf(shown);
  expect(captureError).toHaveBeenCalledTimes(reports);
  if (reports)
    expect(captureError.mock.lastCall).toMatchObject([
      cause,
      { extras: { inputData: { amount: '1' } }, tags: { domain_code: '31', state_code: '399' } },
    ]);
});
