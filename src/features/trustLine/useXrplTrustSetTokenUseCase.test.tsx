import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { WithStore } from '@/state/testing';
import { useXrplTrustSetTokenUseCase } from './useXrplTrustSetTokenUseCase';

const loadBalances = vi.hoisted(() => vi.fn(async () => undefined));
vi.mock('@/services/refresh/loadBalances', () => ({
  useLoadBalances: () => ({ loadBalances, loading: false }),
}));

const ISSUER = 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';
const TOKEN = CoinType.XRP_RLUSD;
const [FIRST, SECOND] = ['rN7n7otQDd6FczFgLdSqtcsAUxDkw6fzRH', 'rPT1Sjq2YGrBMTttX4GZHjKu9dyfzbpAYe'] as const;

const open = (addresses: string[]) =>
  renderHook(() => useXrplTrustSetTokenUseCase(TOKEN, addresses), { wrapper: WithStore }).result;

beforeEach(() => loadBalances.mockClear());

test.each([
  [true, '1000000000'],
  [false, '0'],
])('a trust line (%s) is set for the issuer with the limit %s', (enable, limitAmount) => {
  const hook = open([FIRST, SECOND]);
  expect(loadBalances.mock.calls).toEqual([[[{ coinType: TOKEN, addresses: [FIRST, SECOND] }]]]);
  act(() => hook.current.setTrustSet(SECOND, enable, 1));
  expect(hook.current.trustSetRawData).toMatchObject({
    transactionType: 'TrustSet',
    index: 1,
    amount: '0',
    fromAddress: SECOND,
    toAddress: ISSUER,
    limitAmount,
  });
  act(() => hook.current.onFlowEnd());
  expect(hook.current.trustSetRawData).toBeUndefined();
});

test('without an address, no trust line is read or set', () => {
  const hook = open([]);
  expect(loadBalances).not.toHaveBeenCalled();
  expect(() => hook.current.setTrustSet(undefined, true, 0)).toThrow('address is missing');
});
