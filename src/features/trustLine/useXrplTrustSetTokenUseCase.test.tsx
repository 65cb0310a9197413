/*
 * Tests the trust line hook with signing and balance loading replaced by mocks, so the assertions
 * look at what would be signed and which balances would be read. The reserve check runs for real
 * on top of a stubbed network answer.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { RippleApiAdapter } from '@/chains/ripple/rippleApiAdapter';
import { CoinType } from '@/coins/coinType.table';
import { ServiceType } from '@/features/sign/txTrackingData';
import { WithStore } from '@/state/testing';
import { BigNumber } from '@/utils/decimal';
import { useXrplTrustSetTokenUseCase } from './useXrplTrustSetTokenUseCase';

/**
 * Vitest moves vi.mock above the imports, so the function its factory uses must be hoisted too, or
 * it wouldn't exist yet.
 */
const loadBalances = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('@/services/refresh/loadBalances', () => ({
  useLoadBalances: () => ({ loadBalances, loading: false }),
}));

const signAndSend = vi.hoisted(() => vi.fn());
vi.mock('@/features/sign/useSignAndSend', () => ({ useSignAndSend: () => ({ signAndSend }) }));
const askForReserve = vi.spyOn(RippleApiAdapter.prototype, 'getSenderActivationRequirement');

const ISSUER = 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';
const TOKEN = CoinType.XRP_RLUSD;
const [FIRST, SECOND] = ['rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH', 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe'] as const;

const open = (addresses: string[]) =>
  renderHook(() => useXrplTrustSetTokenUseCase(TOKEN, addresses, ServiceType.Receive), { wrapper: WithStore })
    .result;

// Clearing removes the recorded calls but keeps the implementations; the exact call lists below
// depend on a fresh start.
beforeEach(() => {
  loadBalances.mockClear();
  signAndSend.mockClear();
});

// Enabling asks for a limit of 1000000000 and disabling for 0. The second row never reaches the
// reserve check, which applies to enabling alone.
test.each([
  [true, '1000000000'],
  [false, '0'],
])('a trust line (%s) is set for the issuer with the limit %s', async (enable, limitAmount) => {
  askForReserve.mockResolvedValue({ sufficient: true, targetBalance: new BigNumber(1) });
  const hook = open([FIRST, SECOND]);
  // The nesting reads from outside in as the calls, the arguments of one call, and the list of
  // requests. One request covers both addresses, and it is made on mount.
  expect(loadBalances.mock.calls).toEqual([[[{ coinType: TOKEN, addresses: [FIRST, SECOND] }]]]);
  await act(() => hook.current.setTrustSet(SECOND, enable, 1));
  expect(signAndSend.mock.calls).toMatchObject([
    [
      {
        transactionType: 'TrustSet',
        index: 1,
        amount: '0',
        fromAddress: SECOND,
        toAddress: ISSUER,
        limitAmount,
      },
    ],
  ]);
});

test('without its address or the XRP for it, no trust line is read or set', async () => {
  const hook = open([]);
  expect(loadBalances).not.toHaveBeenCalled();
  // The method is async, so the missing address appears as a rejected promise and not as a direct
  // throw.
  await expect(hook.current.setTrustSet(undefined, true, 0)).rejects.toThrow('address is missing');
  // An insufficient reserve makes the method return before signing; it resolves and doesn't
  // reject.
  askForReserve.mockResolvedValue({ sufficient: false, targetBalance: new BigNumber(1) });
  await act(() => hook.current.setTrustSet(FIRST, true, 0));
  expect(signAndSend).not.toHaveBeenCalled();
});
