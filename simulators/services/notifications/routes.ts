/** The maker's notifications, and the addresses that users want to be notified about. */
import { DAY, HOUR } from '@/utils/time';
import { simulatedSettings } from '../../settings';
import type { Route } from '../server';

const EVERYBODY = 'HOT, Uvo, M, Ro, Guest';

/** Of all ages, so that there is more than one page. */
const MESSAGES = [
  {
    title: 'Version 1.0 is here',
    content: 'Read what is new, and what works better.',
    data: { actionType: 'inAppBrowser', url: 'https://quendalion.example/' },
    age: 2 * HOUR,
  },
  {
    title: 'Put your coins to work',
    content: 'Stake Solana, Polkadot and others from the home screen, and take them back when you like.',
    data: { actionType: 'staking' },
    age: 9 * HOUR,
  },
  ...Array.from({ length: 24 }, (_, index) => ({
    title: `A quiet day, number ${index + 1}`,
    content: 'All networks work as they should.',
    data: { actionType: 'notify' },
    age: (index + 1) * DAY,
  })),
];

/**
 * Messages are listed from newest to oldest, so ids count down: the first of the 26 gets 26, the
 * last gets 1. Times are rounded down to the hour, which keeps them the same between requests
 * within one hour.
 */
const notificationsAt = (now: number) =>
  MESSAGES.map(({ title, content, data, age }, index) => ({
    id: MESSAGES.length - index,
    name: title,
    titles: { en: title },
    contents: { en: content },
    data: { ...data, walletTypes: EVERYBODY },
    deliveredTime: new Date(Math.floor((now - age) / HOUR) * HOUR).toISOString(),
  }));

export const notificationRoutes: Route[] = [
  {
    method: 'GET',
    path: '/cash-out/notification-center/notifications',
    answer({ headers, query }) {
      if (headers.token !== simulatedSettings.mrvApiToken)
        return { status: 401, body: { message: 'bad token' } };
      // The start time comes in seconds and is compared in milliseconds. Without it, the list
      // starts from now.
      const before = Number(query.get('startTime') ?? Date.now() / 1000) * 1000;
      // Strictly older, so asking again with the time of the last message received doesn't repeat
      // that message.
      const older = notificationsAt(Date.now()).filter(
        ({ deliveredTime }) => new Date(deliveredTime).getTime() < before,
      );
      // With the default limit of 20, the first page leaves 6 messages for a second one.
      return { body: { status: 'success', data: older.slice(0, Number(query.get('limit') ?? 20)) } };
    },
  },
  {
    method: 'POST',
    path: '/cash-out/subscribe/card',
    // Nothing is stored; only the shape is checked. An empty list of cards is accepted, a missing
    // or empty device id is not.
    answer({ body }) {
      const { deviceId, cards } = body as { deviceId?: string; cards?: unknown[] };
      return deviceId && Array.isArray(cards)
        ? { status: 204 }
        : { status: 400, body: { message: 'no device' } };
    },
  },
];
