/*
 * Renders the list page twice, with a position and without one, to check that a position alone is
 * enough to show the total.
 */
import { screen } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareSigning, renderInApp } from '@/features/sign/testing';
import { Text } from '@/ui/text/Text';
import { StakingListView } from './StakingListView';

beforeAll(prepareSigning);

test('what a partner holds is shown in a wallet without the coin, which is only asked for where nothing is', () => {
  const show = (items: string[]) =>
    renderInApp(
      <StakingListView
        overview={{
          title: 'Earn with Bitcoin',
          coinType: CoinType.BTC86,
          balance: '0.05',
          disabledAddStake: false,
          btnText: 'Stake',
        }}
        empty={{ title: '', description: '' }}
        items={items}
        keyOf={item => item}
        renderItem={item => <Text>{item}</Text>}
        isExpandedByDefault={() => false}
        isLoading={false}
        onRefresh={async () => {}}
        onPressHelp={() => {}}
        onPressAddStake={() => {}}
      />,
    );
  const { unmount } = show(['Ready to claim']);
  // `getByText` throws if nothing matches, so the call is itself the check.
  screen.getByText('Ready to claim');
  expect(screen.getByTestId('staking_total_amount').textContent).toContain('0.05');
  // The first page has to go before the second is rendered, or queries would search both.
  unmount();
  show([]);
  // With no positions and no wallet for the coin, the notice about the missing coin replaces the
  // total and the deposit button.
  screen.getByText(/^Bitcoin Taproot isn’t in your wallet/);
});
