/*
 * Tests the way from the service's raw events to the rows of a history. Helpers build small
 * records, which run through the real mappers for activities and rows, so a change in either step
 * shows up here. For deposits, several events merge into one row; for payouts, each readable
 * record is a row of its own. The last test renders a row and reads the labels of its icons.
 */
import { screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import {
  BridgeXyzLiquidationAddressActivityMapper,
  BridgeXyzVirtualAccountActivityMapper,
  DisplayActivityValidator,
} from '@/services/bankRamp/activities';
import type {
  ApiLiquidationAddressActivity,
  ApiVirtualAccountActivity,
} from '@/services/bankRamp/apiRecords';
import type { BridgeXyzVirtualAccount } from '@/services/bankRamp/virtualAccounts';
import { renderOnPhone } from '@/ui/testing/renderOnPhone';
import { FundReceivingStatus, UiBridgeXyzActivityItemMapper } from './activityItems';
import { BridgeXyzActivityListItem } from './BridgeXyzActivityListItem';

// Restores console.error even if a test fails halfway.
afterEach(() => vi.restoreAllMocks());

/**
 * The cast allows an account with only the fields needed here. The events refer to it by the ID
 * "va".
 */
const accounts = [
  { id: 'va', fiatInfo: { currency: 'USD', currencyCode: 'USD' }, cryptoInfo: { symbol: 'usdc' } },
] as BridgeXyzVirtualAccount[];

/**
 * The deposit's number is also its day in May: event('refunded', '3') has the ID "3-refunded" and
 * is created on 3 May. The extra fields come last, so they can override any default.
 */
const event = (type: string, deposit: string, more?: object): ApiVirtualAccountActivity => ({
  id: `${deposit}-${type}`,
  type,
  virtual_account_id: 'va',
  deposit_id: deposit,
  amount: '99.5',
  currency: 'usdc',
  created_at: `2026-05-0${deposit}T10:00:00Z`,
  ...more,
});

const rowsOf = (events: ApiVirtualAccountActivity[]) =>
  UiBridgeXyzActivityItemMapper.mapBridgeVirtualAccountActivities(
    BridgeXyzVirtualAccountActivityMapper.mapVirtualAccountActivities(events, accounts),
  );

test('a deposit is one row with its latest step, and the newest time comes first', () => {
  const receipt = { initial_amount: '100', url: 'https://example.com' };
  // The three events of deposit 1 have the same time and arrive out of order, with processed
  // before submitted, yet the row must show the furthest step. The account update of deposit 5 is
  // no payment and gives no row.
  const rows = rowsOf([
    event('funds_received', '1', { amount: 100, currency: 'usd' }),
    event('payment_processed', '1', { receipt }),
    event('payment_submitted', '1', { receipt }),
    event('payment_submitted', '2', { receipt }),
    event('refunded', '3', { refund: { reason: 'Unknown sender', refunded_at: '2026-05-09T10:00:00Z' } }),
    event('microdeposit', '4'),
    event('account_update', '5'),
  ]);
  // Deposit 3 leads because its refund on 9 May counts, not its creation on 3 May; 4, 2 and 1
  // follow. Deposit 2 is only submitted, so it shows the 100 USD that were paid in and no link,
  // although its receipt has one. Deposit 1 is processed and shows the 99.5 USDC that came out.
  expect(
    rows.map(({ tagType, amountText, symbolText, detailItem }) => [
      tagType,
      `${amountText} ${symbolText}`,
      detailItem?.fundReceivingStatus,
      detailItem?.url,
    ]),
  ).toEqual([
    ['refunded', '99.5 USDC', undefined, undefined],
    ['microdeposit', '99.5 USDC', undefined, undefined],
    ['inProgress', '100 USD', FundReceivingStatus.PAYMENT_SUBMITTED, undefined],
    ['success', '99.5 USDC', FundReceivingStatus.PAYMENT_PROCESSED, 'https://example.com'],
  ]);
  // The account pays into USDC today.
  const arrived = ['usdt', 'usd'].map(currency => event('payment_processed', '6', { receipt, currency }));
  // Mapped one by one, since both events belong to deposit 6 and would merge. The event's own coin
  // wins over the account's, so "usdt" stays USDT. The fiat code "usd" isn't a coin, so the
  // account's USDC is shown.
  expect(arrived.flatMap(one => rowsOf([one])).map(({ symbolText }) => symbolText)).toEqual(['USDT', 'USDC']);
  // The microdeposit has no details, so its row can't be expanded.
  expect(rows[1]?.detailItem).toBeUndefined();
  expect(rows[0]).toMatchObject({ detailItem: { note: 'Unknown sender' } });
});

/**
 * The ID equals the state, so the two processed payouts below share one. Both must still appear,
 * as payouts aren't merged.
 */
const payout = (state: string, more?: object): ApiLiquidationAddressActivity => ({
  id: state,
  amount: '100',
  customer_id: 'c',
  liquidation_address_id: 'l',
  currency: 'usdt',
  state,
  created_at: '2026-05-01T10:00:00Z',
  ...more,
});

test('a payout shows what was sent until it has arrived, and an unreadable one is skipped', () => {
  const receipt = { outgoing_amount: '99.40', destination_currency: 'usd', gas_fee: null };
  const activities = BridgeXyzLiquidationAddressActivityMapper.mapActivitiesFromApi([
    payout('payment_processed', { receipt }),
    payout('payment_processed', { receipt: { exchange_rate: '1', destination_currency: 'usd' } }),
    payout('refunded'),
    payout('undeliverable'),
    payout('brand_new'),
  ]);
  // Stricter than comparing with undefined: it also fails if the key exists without a value.
  expect(activities[0]).not.toHaveProperty('updatedAt');
  // toEqual ignores undefined properties but not null, so this fails if the missing gas fee is
  // passed on as null.
  expect(activities[0]?.receiptInfo).toEqual({ outgoingAmount: '99.40', destinationCurrency: 'usd' });
  // Silences the expected message and counts it.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const show = UiBridgeXyzActivityItemMapper.fromLiquidationAddressActivities;
  // Five payouts go in. The mapper doesn't know the state "brand_new", so it logs that one and
  // skips it instead of failing the whole list.
  expect(show(activities)).toHaveLength(4);
  expect(log).toHaveBeenCalledOnce();
  // The first payout shows its receipt's 99.40 as 99.4 USD. The second is processed too, but its
  // receipt has no outgoing amount, so it falls back to the 100 USDT that were sent. The "-" is
  // the bank name that the list item hides.
  expect(
    show(DisplayActivityValidator.filterLiquidationAddressActivities(activities)).map(
      ({ tagType, amountText, symbolText, detailItem }) => [
        tagType,
        `${amountText} ${symbolText}`,
        detailItem?.bankName,
      ],
    ),
  ).toEqual([
    ['success', '99.4 USD', '-'],
    ['success', '100 USDT', '-'],
    ['refunded', '100 USDT', '-'],
    ['refunding', '100 USDT', '-'],
  ]);
});

test('which steps a deposit has reached is also said', () => {
  // Submitted is the second of three steps, so both labels have to occur.
  const [uiActivity] = rowsOf([event('payment_submitted', '1')]);
  if (!uiActivity) throw new Error('no row');
  renderOnPhone(<BridgeXyzActivityListItem uiActivity={uiActivity} isExpanded onToggle={() => {}} />);
  // Collects everything with the role of an image, so the row's decorative icons, such as the
  // chevron, must not have that role.
  const said = screen.getAllByRole('img').map(icon => icon.getAttribute('aria-label'));
  expect(said).toEqual(['Done', 'Done', 'Pending']);
});
