/*
 * Renders the whole detail page for a received payment, once with an amount and once without, and
 * checks the amount and the line about its worth. Navigation and rates are mocked, so the entry is
 * the only thing that differs between the cases.
 */
import { screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { type HistoryEntity, HistoryTransactionType } from '@/database/transactions/historyEntity';
import { prepareDatabase } from '@/platform/database';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { SoftwareWalletHistoryDetail } from './SoftwareWalletHistoryDetail';

/**
 * The mocked route returns this very object, so a case has to set its field before rendering; a
 * new object wouldn't reach the page.
 */
const opened = vi.hoisted((): { historyEntity?: HistoryEntity } => ({}));
vi.mock('@/features/navigation/hooks', () => ({
  useRouteParams: () => opened,
  useGoBack: () => () => {},
  useRootNavigation: () => ({}),
}));
// Both rates are known in each case. A missing worth can therefore only come from the missing
// amount.
vi.mock('@/features/feeEditor/useExchangeRate', () => ({ useExchangeRate: () => '2000' }));
vi.mock('@/ui/numbers/useFiatRate', () => ({ useFiatRate: () => '1' }));

beforeAll(prepareDatabase);

test.each([
  ['1', '+ 1 ETH', 1],
  // Nobody knows what it is worth.
  ['', '– ETH', 0],
])('a payment of "%s" is worth something only if its amount is known', (amount, shown, worths) => {
  opened.historyEntity = {
    coinType: CoinType.ETH,
    txId: '0x1',
    userAddress: '0xa',
    amountInfo: { amount, symbol: 'ETH' },
    feeInfo: { amount: '0', symbol: 'ETH' },
    senders: ['0xb'],
    receivers: ['0xa'],
    transactionType: HistoryTransactionType.RECEIVE,
    explorerUrl: '',
    confirmations: 3,
    timestamp: '1700000000',
  };
  renderOnPhone(
    <WithStore>
      <SoftwareWalletHistoryDetail />
    </WithStore>,
  );
  // Formatted amounts may contain special spaces, which \s matches as well, so they are compared
  // as plain ones.
  expect(screen.getByText(text => text.replace(/\s/g, ' ') === shown)).toBeTruthy();
  // The query returns an empty list when nothing matches, where getByText would throw. That lets 0
  // be expected.
  expect(screen.queryAllByText(/Now worth/)).toHaveLength(worths);
});
