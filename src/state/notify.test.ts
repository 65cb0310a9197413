/*
 * Checks the notification reducer by folding actions over its initial state, without a store. The
 * cases cover the limit on viewed IDs, the two ways of loading a list, and marking one wallet
 * type's notifications as read.
 */
import { expect, test } from 'vitest';
import {
  type FormattedNotification,
  type NotifyState,
  notifyActions,
  notifyReducer,
  WalletType,
} from './notify';

/**
 * An action the slice doesn't know, given no state, yields the initial state, which the actions
 * then change in order.
 */
const run = (...actions: Parameters<typeof notifyReducer>[1][]): NotifyState =>
  actions.reduce(notifyReducer, notifyReducer(undefined, { type: 'begin' }));

const notification = (id: string, day: number, walletTypes?: string): FormattedNotification => ({
  id,
  titles: {},
  contents: {},
  deliveredTime: `2026-01-0${day}T00:00:00Z`,
  data: walletTypes === undefined ? undefined : { walletTypes },
});

test('the last 100 opened notifications are remembered, each once', () => {
  const view = (id: number) => notifyActions.singleNotificationViewed({ id: String(id) });
  // IDs 0 to 100 are 101 views, so 0 falls out. The repeated view of 100 changes nothing and
  // pushes out no further ID.
  const ids = Array.from({ length: 101 }, (_, index) => index);
  const { lastViewedNotificationIds } = run(...ids.map(view), view(100));
  expect(lastViewedNotificationIds).toEqual(ids.slice(1).map(String));
});

test('a changed notification replaces its copy, and a reload drops the others', () => {
  const load = (reset: boolean, ...changes: FormattedNotification[]) =>
    notifyActions.notificationsLoaded({ changes, reset });
  const [a, changedA, b] = [notification('a', 1), notification('a', 3), notification('b', 2)];
  expect(run(load(true, a, b), load(false, changedA)).notifications).toEqual({ a: changedA, b });
  expect(run(load(true, a), load(true, b)).notifications).toEqual({ b });
});

test('marking one kind of wallet’s notifications as read leaves the others unread', () => {
  const changes = [
    notification('1', 1, 'M, hot ,Uvo'),
    notification('2', 1, 'M'),
    notification('3', 1),
    notification('4', 1, 'HOT'),
  ];
  const { readNotificationIds } = run(
    notifyActions.notificationsLoaded({ changes, reset: true }),
    notifyActions.singleNotificationRead('4'),
    notifyActions.notificationsReadAllByWalletType(WalletType.Hot),
  );
  // 4 was already read and isn't added again. 1 matches despite its spaces and lower case, while 2
  // names another wallet and 3 names none.
  expect(readNotificationIds).toEqual(['4', '1']);
});
