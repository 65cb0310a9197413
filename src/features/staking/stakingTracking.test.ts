/*
 * Checks which failed steps end up in the error report and which also become a tracking event.
 * Both functions are replaced by spies, and each row lists the messages expected from each.
 */
import { expect, test, vi } from 'vitest';
import { StakeAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { UserCancelByCardSigningError } from '@/features/sign/cardSigning/signTxErrors';
import { SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getEventTracker } from '@/services/tracking/trackers';
import { trackTransactionFailed } from './stakingTracking';

const TOLD = 'SOL Delegation failed, error message:timeout';

// The last two columns differ for withdrawing, which is reported but not tracked. Approving has no
// entry among the reported actions, and a refusal on the card is no failure, so both lists are
// empty.
test.each<[string, StakeAction, Error, reported: string[], tracked: unknown[]]>([
  ['a stake', StakeAction.Staking, new Error('timeout'), [TOLD], [TOLD]],
  [
    'a way back',
    StakeAction.Withdrawing,
    new Error('timeout'),
    ['SOL Withdraw failed, error message:timeout'],
    [],
  ],
  ['an allowance', StakeAction.Approving, new Error('timeout'), [], []],
  ['a refusal on the card', StakeAction.Staking, new UserCancelByCardSigningError('no'), [], []],
])('the tracking event of %s that failed', (_, action, error, reported, tracked) => {
  // The spies stay in place between rows, so the reset is needed to drop the calls of the row
  // before.
  const report = vi.spyOn(SentryWrapper, 'reportError').mockReset();
  const track = vi.spyOn(getEventTracker(), 'track').mockReset();
  const rawData = { coinType: CoinType.SOL, fromAddress: '', toAddress: '', amount: '1', index: 0 };
  // `isTracked` is true in all rows, so only the action and the kind of error make the difference.
  trackTransactionFailed(CoinType.SOL, { action, rawData } as never, error, true);
  expect(report.mock.calls.map(([told]) => (told as Error).message)).toEqual(reported);
  expect(track.mock.calls.map(([event]) => event.properties?.error_message)).toEqual(tracked);
});
