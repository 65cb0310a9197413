/*
 * Checks that the open list of Gauntlet positions notices by itself when a pending deposit runs
 * out. The coin's data is mocked and never changes, so only the passing of time can alter what is
 * shown.
 */
import { act, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { prepareSigning, renderInApp } from '@/features/sign/testing';
import { GauntletUsdcRefundDirection } from '@/services/staking/userStakingMapper';
import { MINUTE, SECOND } from '@/utils/time';
import { GauntletStakingListScreen } from './GauntletStakingListScreen';

const coinType = CoinType.BASE_USDC;
/**
 * Mock factories are moved above the imports, so the object they share has to be hoisted too. The
 * test fills in its positions before rendering.
 */
const coin = vi.hoisted(() => ({ positions: [] as object[], sent: [], total: '60' }));

vi.mock('@/features/staking/useStakedCoin', () => ({ useStakedCoin: () => coin }));
vi.mock('../usePartnerNavigation', () => ({
  usePartnerCoinType: () => coinType,
  usePartnerNavigation: () => ({}),
}));

beforeAll(prepareSigning);

test('an order that runs out while its list is open can be taken back there', async () => {
  // The fake clock also runs on with real time, because findByText waits by means of timers and
  // would otherwise hang.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  // The expiration is in seconds and about 30 ahead, so the order is still pending at first.
  // Moving the clock by 61 seconds takes it past that time.
  coin.positions = [
    {
      id: '1',
      coinType,
      amount: '60',
      status: StakingStatus.UNCONFIRMED,
      holder: { address: '0x1', label: '1' },
      extra: { txId: '0x2', direction: GauntletUsdcRefundDirection.Deposit },
      expiration: Math.ceil(Date.now() / SECOND) + 30,
    },
  ];
  renderInApp(<GauntletStakingListScreen />);
  await screen.findByText('In progress');
  await act(() => vi.advanceTimersByTimeAsync(MINUTE + SECOND));
  screen.getByText('Withdraw');
  expect(screen.queryByText('In progress')).toBeNull();
  vi.useRealTimers();
});
