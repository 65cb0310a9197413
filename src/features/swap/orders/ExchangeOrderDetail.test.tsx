/*
 * Renders the detail page for one stored order per case and looks for the button that leads to the
 * provider's support. Whether it appears depends on the order's status, its age and what
 * signedPayments knows of its transaction. The order goes into the store before the page is
 * rendered, because the page shows the stored one until its own request is answered.
 */
import { act, cleanup, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { signedPayments } from '@/services/payments/signedPayments';
import { type ExchangeOrder, exchangeOrderActions, OrderStatus } from '@/state/exchangeOrder';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { MINUTE, toUnix } from '@/utils/time';
import { ExchangeOrderDetail } from './ExchangeOrderDetail';

vi.mock('@/features/navigation/hooks', () => ({
  useRouteParams: () => ({ swapId: '1' }),
  useGoBack: () => () => {},
}));

beforeAll(prepareDatabase);
// A page left over from the case before would still hold its button and falsify the next search.
afterEach(cleanup);

const { InProgress, Completed, Pending } = OrderStatus;

// The limit is one hour: 61 minutes are late, 30 aren't. Pending gets the button after a single
// minute.
test.each<[string, status: OrderStatus | undefined, minutes: number, txId: string, isOffered: boolean]>([
  ['holds the money for an hour', InProgress, 61, '0x1', true],
  ['says nothing that is known here', undefined, 61, '0x1', true],
  ['has just been paid', InProgress, 30, '0x1', false],
  ['has paid', Completed, 61, '0x1', false],
  ['asks for something', Pending, 1, '0x1', true],
  ['was never paid', InProgress, 61, '0x2', false],
])('a provider that %s: is its support offered?', async (_, status, minutes, txId, isOffered) => {
  signedPayments.add({
    txId: '0x2',
    sequence: 2,
    mainCoinType: CoinType.ETH,
    fromAddress: '0xa',
    recipient: '',
  });
  // This record makes 0x2 a payment that never happened, while 0x1 has no record and so counts as
  // paid.
  signedPayments.note('0x2', 'lost');
  const side = { coinType: CoinType.ETH, symbol: 'ETH', network: '' };
  const order = {
    fromCurrency: side,
    toCurrency: side,
    orderInfo: {
      swapId: '1',
      txId,
      status,
      timestamp: toUnix(Date.now() - minutes * MINUTE),
      customerServiceUrl: 'https://tidepool.example',
    },
  } as ExchangeOrder;
  act(
    () =>
      void store.dispatch(exchangeOrderActions.exchangeOrdersLoaded({ accountDigest: 'a', orders: [order] })),
  );
  renderOnPhone(
    <WithStore>
      <ExchangeOrderDetail />
    </WithStore>,
  );
  expect(!!screen.queryByText('Contact the provider')).toBe(isOffered);
});
