/*
 * Keeps the notification list by ID, together with which notifications were read or viewed, and
 * holds the schema that a notification has to pass. Loaded notifications either replace the list
 * or are merged into it, where the newly loaded copy wins. Read IDs are held apart from the
 * notifications, so a reload leaves them as they are. Wallet types are matched by text, which
 * decides what marking a wallet's notifications as read covers. Sorting relies on what the schema
 * checks: a valid time and a numeric ID.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import type { PushNotification } from '@/platform/push/pushClient';
import { QDFlowType } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { decimal, maybe, type Read, recordOf } from '@/utils/schema';

export enum WalletType {
  Uvo = 'Uvo',
  M = 'M',
  Hot = 'HOT',
  Ro = 'Ro',
  Guest = 'Guest',
}

/** What a tap on a notification opens. */
export enum NotificationActionType {
  STAKING = 'staking',
  STABLE_COIN_STAKING = 'stableCoinStaking',
  ADD_NEW_COIN = 'addNewCoin',
  SWAP = 'swap',
  SWAP_ORDER_DETAIL = 'swapOrderDetail',
  IN_APP_BROWSER = 'inAppBrowser',
  EXTERNAL_BROWSER = 'externalBrowser',
  NOTIFY = 'notify',
  PERPETUAL_CONTRACT = 'perpetualContract',
  BRIDGE = 'bridge',
}

export enum ResponseStatus {
  Success = 'success',
  Error = 'error',
}

const textsByLanguage = recordOf('texts of a notification', v.string());

/**
 * A list of wallet types is joined to one text, ['M', 'HOT'] to 'M,HOT', so that later code
 * handles one form. The joined text passes the schema again when it is restored. Further keys in
 * `data` are kept.
 */
export const notification = v.object({
  /** A number at the backend, used as a text here. */
  id: v.pipe(decimal, v.regex(/^\d+$/)),
  name: maybe(v.string()),
  titles: textsByLanguage,
  contents: textsByLanguage,
  deliveredTime: v.pipe(
    v.union([v.string(), v.number()]),
    v.check(time => !Number.isNaN(new Date(time).getTime()), 'a time'),
  ),
  data: maybe(
    v.looseObject({
      /** Separated by commas. */
      walletTypes: maybe(
        v.union([
          v.string(),
          v.pipe(
            v.array(v.string()),
            v.transform(types => types.join(',')),
          ),
        ]),
      ),
    }),
  ),
});
export type FormattedNotification = Read<typeof notification>;

export type NotificationMap = Record<string, FormattedNotification>;

export interface NotifyState {
  notifications: NotificationMap;
  readNotificationIds: string[];
  lastViewedNotificationIds: string[];
  hasMore: boolean;
  /** A push notification to open once the app is unlocked. */
  unhandleNotify?: PushNotification;
}

const initialState: NotifyState = {
  notifications: {},
  readNotificationIds: [],
  lastViewedNotificationIds: [],
  hasMore: false,
};

const MAX_VIEWED_IDS = 100;

/** The latest first. At the same time, the smaller ID. */
export function sortByTimestamp(a: FormattedNotification, b: FormattedNotification): number {
  const later = new Date(b.deliveredTime).getTime() - new Date(a.deliveredTime).getTime();
  // Equal times give 0, which falls through to the IDs. They are compared as numbers: 9 comes
  // before 15, though as text it would come after.
  return later || (new BigNumber(a.id).comparedTo(b.id) ?? 0);
}

export function convertFormattedNotificationMaps(notifications: FormattedNotification[]): NotificationMap {
  // If an ID occurs twice, the last one stays. Objects list keys that are array indexes in
  // ascending order, whatever the order of insertion, so a sorted list has to be sorted again when
  // it is read from the map.
  return Object.fromEntries(notifications.map(notification => [notification.id, notification]));
}

/** Changed notifications replace their stored copies. */
export function mergeFormattedNotifications(
  stored: NotificationMap,
  changes: FormattedNotification[],
): FormattedNotification[] {
  const changed = new Set(changes.map(({ id }) => id));
  return [...changes, ...Object.values(stored).filter(({ id }) => !changed.has(id))].sort(sortByTimestamp);
}

export function combineNotifications(
  notifications: FormattedNotification[],
  stored: NotificationMap,
): FormattedNotification[] {
  // The arguments are in the opposite order here; the given notifications still win over the
  // stored ones.
  return mergeFormattedNotifications(stored, notifications);
}

export function isIncludedWalletType({ data }: FormattedNotification, walletType: WalletType): boolean {
  const wanted = walletType.toLowerCase();
  // Missing wallet types become an empty text, which matches no type. 'M, hot ,Uvo' matches Hot
  // once spaces and case are dropped.
  return (data?.walletTypes ?? '').split(',').some(type => type.trim().toLowerCase() === wanted);
}

const FLOW_WALLET_TYPES: Record<QDFlowType, WalletType> = {
  [QDFlowType.SWFlow]: WalletType.Hot,
  [QDFlowType.QDUFlow]: WalletType.Uvo,
  [QDFlowType.QDMFlow]: WalletType.M,
  [QDFlowType.QDRFlow]: WalletType.Ro,
};

export function mapWalletTypeByQDFlowType(flow: QDFlowType, isGuest: boolean): WalletType {
  // A guest counts as one whatever the flow. The second fallback catches a flow that isn't in the
  // table at run time.
  return isGuest ? WalletType.Guest : (FLOW_WALLET_TYPES[flow] ?? WalletType.Guest);
}

/** In seconds, rounded up, despite its name. The notification center uses it as its page cursor. */
export function getCurrentTimeInMilis(): number {
  return Math.ceil(Date.now() / 1000);
}

export function getNextStartTimeInMilis(notification?: FormattedNotification): number | null {
  // Also in seconds, but not rounded: half a second stays as .5. Null without a notification.
  return notification ? new Date(notification.deliveredTime).getTime() / 1000 : null;
}

/** Schemas for fields that came from a service. They are checked again when the slice is restored. */
export const notificationAnswers = {
  notify: v.pipe(
    v.looseObject({ notifications: recordOf('stored notifications', notification) }),
    v.transform(state => state as unknown as NotifyState),
  ),
};

export const notifySlice = createSlice({
  name: 'notify',
  initialState,
  reducers: {
    setUnhandleNotify(state, { payload }: PayloadAction<PushNotification | undefined>) {
      state.unhandleNotify = payload;
    },
    singleNotificationViewed(state, { payload: { id } }: PayloadAction<{ id: string }>) {
      if (state.lastViewedNotificationIds.includes(id)) return;
      // A repeated view has returned above, so an ID keeps the place of its first view. With 100
      // stored, a new one pushes out the oldest.
      state.lastViewedNotificationIds = [...state.lastViewedNotificationIds, id].slice(-MAX_VIEWED_IDS);
      console.log('notifySlice.singleNotificationViewed >>> view id = ', id);
    },
    HasMoreChanged(state, { payload }: PayloadAction<boolean>) {
      state.hasMore = payload;
    },
    notificationsLoaded(
      state,
      { payload }: PayloadAction<{ changes: FormattedNotification[]; reset: boolean }>,
    ) {
      if (payload.reset) {
        // A reset drops everything that the new list doesn't include; `hasMore` and the read IDs
        // stay.
        state.notifications = convertFormattedNotificationMaps(payload.changes);
        return;
      }
      const merged = mergeFormattedNotifications(state.notifications, payload.changes);
      console.log('notifySlice.notificationsLoaded >>> merged length=', merged.length);
      state.notifications = convertFormattedNotificationMaps(merged);
    },
    notificationsReadAllByWalletType(state, { payload }: PayloadAction<WalletType>) {
      const unread = Object.values(state.notifications).filter(
        notification =>
          !state.readNotificationIds.includes(notification.id) && isIncludedWalletType(notification, payload),
      );
      if (!unread.length) return;
      // IDs that were already read are filtered out above, so this adds no duplicates of them.
      state.readNotificationIds.push(...unread.map(({ id }) => id));
      console.log('notifySlice.notificationsReadAllByWalletType >>> read length = ', unread.length);
    },
    singleNotificationRead(state, { payload }: PayloadAction<string>) {
      // The ID needn't belong to a loaded notification.
      if (!state.readNotificationIds.includes(payload)) state.readNotificationIds.push(payload);
      console.log('notifySlice.singleNotificationRead >>> read id = ', payload);
    },
  },
});

export const notifyActions = notifySlice.actions;
export const notifyReducer = notifySlice.reducer;
