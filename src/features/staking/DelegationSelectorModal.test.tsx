/*
 * Opens the dialog for unstaking Tron with made-up positions, and checks the choice among them,
 * the rounding of amounts and the warning about rewards. The positions come in as props, and
 * onExecute is a mock that receives just the amount, so no transaction is involved.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeAll, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { newTestWallet } from '@/database/testing';
import { prepareDatabase } from '@/platform/database';
import { store } from '@/state/store';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { DelegationSelectorModal } from './DelegationSelectorModal';
import type { UserStakingDelegation } from './positions';

const { TRX } = CoinType;
const ADDRESS = 'TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH';

beforeAll(prepareDatabase);

/**
 * The cast allows leaving out fields that these tests don't need. Without the second argument, the
 * position has no reward.
 */
const positionOf = (amount: string, reward?: string) =>
  ({
    coinType: TRX,
    address: ADDRESS,
    amount,
    reward,
    status: StakingStatus.CONFIRMED,
    validatorName: 'Everstake',
    holder: AddressEntityFactory.createAddressEntity(TRX, 0, ADDRESS),
  }) as UserStakingDelegation;

/**
 * Tests that don't execute anything can omit the mock. The position is dropped on the way, so
 * expectations name the amount alone.
 */
const ask = (positions: readonly UserStakingDelegation[], execute = vi.fn()) =>
  renderOnPhone(
    <Provider store={store}>
      <OverlayHost>
        <DelegationSelectorModal
          question={{ action: 'unstake', positions }}
          wallet={newTestWallet(TRX, [ADDRESS]) as never}
          lockedDays={14}
          onClose={() => {}}
          onExecute={(_position, amount) => execute(amount)}
        />
      </OverlayHost>
    </Provider>,
  );

test('of several stakes, screen readers hear which one is chosen', async () => {
  ask([positionOf('10'), positionOf('20')]);
  const rows = await screen.findAllByRole('radio');
  const chosen = () => rows.map(row => row.getAttribute('aria-checked'));
  // The first position is chosen from the start, without a press.
  expect(chosen()).toEqual(['true', 'false']);
  fireEvent.click(rows[1] as HTMLElement);
  expect(chosen()).toEqual(['false', 'true']);
});

// A quarter of 30.5 is 7.625, which is cut to 7 whole TRX. "Max" isn't cut to 30, since that would
// leave 0.5 behind.
test.each([
  ['25%', '7'],
  // The rest of less than one TRX goes along: alone, it couldn't vote.
  ['Max', '30.5'],
])('%s of 30.5 staked TRX is %s', async (share, amount) => {
  const execute = vi.fn();
  ask([positionOf('30.5')], execute);
  fireEvent.click(await screen.findByRole('button', { name: share }));
  await screen.findByDisplayValue(amount);
  // The button was disabled while the amount was being calculated, and gets its new handler a moment later.
  await waitFor(() => {
    fireEvent.click(screen.getByTestId('staking_execute'));
    expect(execute).toHaveBeenCalledWith(amount);
  });
});

test('whoever unstakes all TRX is told to claim the reward first, as nobody lists it afterwards', async () => {
  // The reward is needed here: there would be nothing to claim without it.
  ask([positionOf('30.5', '0.2')]);
  const field = await screen.findByRole('textbox');
  // Types an amount into the same field and tells whether the warning is there. Of 30.5, 29 leaves
  // 1.5 and thus a vote, 30 leaves 0.5, and 30.5 leaves nothing, so the warning starts at 30.
  const isTold = (amount: string) => {
    fireEvent.change(field, { target: { value: amount } });
    return !!screen.queryByText('Claim your reward first');
  };
  // Less than one TRX has no vote.
  expect(['29', '30', '30.5'].map(isTold)).toEqual([false, true, true]);
});
