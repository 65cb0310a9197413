/*
 * Checks how the offers task treats a partner that is slow, that answers with nothing, or that
 * answers with an error message. The stake service's fetch is replaced, so the test decides when
 * XRP is answered, while the other coins come at once.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { getStakeService } from '@/services/staking/stakeService';
import { selectStakingInfoMap } from '@/state/staking';
import type { CoinStakingInfo } from '@/state/stakingInfo';
import { getStore } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useLoadEarningInfoListUseCase } from './earnHooks';

test('a silent partner holds up no other offers, and what it leaves unknown is an error', async () => {
  await prepareDatabase();
  const { SOL, XRP } = CoinType;
  // Set as soon as the promise below is created, because its executor runs synchronously.
  let answer: (offers: CoinStakingInfo[]) => void = () => {};
  const partner = new Promise<CoinStakingInfo[]>(resolve => {
    answer = resolve;
  });
  const offerOf = (coinType: CoinType) => ({ coinType, cryptoCurrency: '', stakeRule: {}, validators: [] });
  vi.spyOn(getStakeService(), 'fetchCoinListNoThrow').mockImplementation(async coinTypes =>
    coinTypes.includes(XRP) ? partner : coinTypes.map(offerOf),
  );
  const { result } = renderHook(useLoadEarningInfoListUseCase, { wrapper: WithStore });
  // `void` drops the promise, so `act` ends while the partner is still silent. Awaiting the fetch
  // would hang here.
  await act(async () => void result.current.fetch());
  expect(Object.keys(selectStakingInfoMap(getStore().getState()))).toContain(SOL);
  expect(result.current.loading).toBe(true);
  // SOL is known by now and XRP isn't, so the task ends with an error.
  await act(async () => answer([]));
  expect(result.current.error).toBeDefined();

  // The partner answers, but not what it offers: it is asked again soon.
  vi.spyOn(getStakeService(), 'fetchCoinListNoThrow').mockImplementation(async coinTypes =>
    coinTypes.map(coinType => ({ ...offerOf(coinType), ...(coinType === XRP && { errorMsg: '503' }) })),
  );
  // Each coin is stored now, so nothing is thrown. The one `errorMsg` makes the result false.
  expect(await act(() => result.current.fetch())).toBe(false);
});
