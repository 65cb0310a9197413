/** Payments through a customer's accounts, in both directions. */
import { LiquidationAddressActivityState } from '@/coins/bankRamp.table';
import { isSameText } from '@/utils/texts';
import type { ApiDecimal, ApiLiquidationAddressActivity, ApiVirtualAccountActivity } from './apiRecords';
import type { BridgeXyzVirtualAccount } from './virtualAccounts';

/** The steps of a deposit, in order. */
export enum BridgeXyzAccountActivityType {
  MICRODEPOSIT = 'microdeposit',
  FUNDS_SCHEDULED = 'funds_scheduled',
  FUNDS_RECEIVED = 'funds_received',
  IN_REVIEW = 'in_review',
  PAYMENT_SUBMITTED = 'payment_submitted',
  PAYMENT_PROCESSED = 'payment_processed',
  REFUND_IN_FLIGHT = 'refund_in_flight',
  REFUND_FAILED = 'refund_failed',
  REFUND = 'refunded',
}

/**
 * `Object.values` keeps the order of declaration, so the order of the enum's members is the
 * ranking that merging relies on. A new step must be inserted at its place in the sequence, not
 * just appended.
 */
const TYPES = Object.values(BridgeXyzAccountActivityType);
/**
 * From 0 for `MICRODEPOSIT` to 8 for `REFUND`. An unknown type gives -1 and so ranks below every
 * known step.
 */
const stepOf = ({ type }: BridgeXyzVirtualAccountActivity): number => TYPES.indexOf(type);

export interface BridgeXyzVirtualAccountActivity {
  id: string;
  type: BridgeXyzAccountActivityType;
  /** The same for all steps of one deposit. */
  depositId: string;
  amount: ApiDecimal;
  currency: string;
  createdAt: string;
  /** The currency that was paid in. */
  paymentInfo: { currency: string };
  refundInfo?: { refundedAt?: string; reason?: string };
  receiptInfo?: { initialAmount?: ApiDecimal; symbol?: string; url?: string };
}

/**
 * What deposits and payouts have in common for sorting; fields that one of them lacks are simply
 * absent.
 */
interface Times {
  createdAt?: string;
  updatedAt?: string;
  refundInfo?: { refundedAt?: string };
}

/** The time that a list shows. */
export const lastTimeOf = ({ createdAt, updatedAt, refundInfo }: Times): string =>
  refundInfo?.refundedAt || updatedAt || createdAt || '';

/**
 * A missing or unreadable time makes the difference NaN, which `|| 0` turns into a tie, so the
 * sort keeps such entries in their given order relative to the one compared.
 */
const newestFirst = (a: Times, b: Times): number =>
  Date.parse(lastTimeOf(b)) - Date.parse(lastTimeOf(a)) || 0;

export const BridgeXyzVirtualAccountActivityMapper = {
  mapVirtualAccountActivities: (
    activities: readonly ApiVirtualAccountActivity[],
    accounts: readonly BridgeXyzVirtualAccount[],
  ): BridgeXyzVirtualAccountActivity[] =>
    activities.map(({ receipt, refund, ...activity }) => {
      // May find nothing, for example when the account isn't in the list given. The activity's own
      // currency then stands in for both the currency paid in and the symbol.
      const account = accounts.find(({ id }) => id === activity.virtual_account_id);
      return {
        id: activity.id,
        type: activity.type as BridgeXyzAccountActivityType,
        depositId: activity.deposit_id,
        amount: activity.amount,
        currency: activity.currency,
        createdAt: activity.created_at,
        paymentInfo: { currency: account?.fiatInfo.currencyCode ?? activity.currency },
        refundInfo: refund && { refundedAt: refund.refunded_at, reason: refund.reason },
        receiptInfo: receipt && {
          initialAmount: receipt.initial_amount,
          // What it was paid out in: today, the account may pay into another coin.
          symbol:
            account && isSameText(activity.currency, account.fiatInfo.currencyCode)
              ? account.cryptoInfo.symbol
              : activity.currency,
          url: receipt.url,
        },
      };
    }),

  // The mapping above casts the type without testing it; this check tells the known steps from the
  // rest.
  isValidBridgeVirtualAccountActivity: (type: string): boolean => (TYPES as string[]).includes(type),

  /** One entry for each deposit: its latest step, with details from the earlier ones. The newest first. */
  mergeBridgeActivityByDepositId(
    activities: readonly BridgeXyzVirtualAccountActivity[],
  ): BridgeXyzVirtualAccountActivity[] {
    const deposits = new Map<string, BridgeXyzVirtualAccountActivity>();
    for (const activity of activities) {
      // An activity without a deposit ID is keyed by its own ID, or else all of those would merge
      // into one entry.
      const key = activity.depositId || activity.id;
      const known = deposits.get(key);
      // The higher step wins, whatever the order of arrival: if `PAYMENT_PROCESSED` (5) is known
      // and `FUNDS_RECEIVED` (2) follows, the known one stays. On equal steps the later in the
      // list wins.
      const [last, other] = known && stepOf(known) > stepOf(activity) ? [known, activity] : [activity, known];
      // The merged entry is stored back, so a receipt or refund found at one step is carried along
      // through all later merges.
      deposits.set(key, {
        ...last,
        refundInfo: last.refundInfo ?? other?.refundInfo,
        receiptInfo: last.receiptInfo ?? other?.receiptInfo,
      });
    }
    return [...deposits.values()].sort(newestFirst);
  },
};

/**
 * Does for types what `renameFields` does at run time, one underscore at a time: `deposit_tx_hash`
 * becomes `depositTxHash`. The two must agree, since the result there is only cast.
 */
type Camel<Name> = Name extends `${infer Head}_${infer Rest}` ? `${Head}${Capitalize<Camel<Rest>>}` : Name;

/** A record with camelCase names and without null fields. */
type Renamed<T> = T extends object
  ? { [K in keyof T as Camel<K> & string]: Renamed<Exclude<T[K], null>> }
  : T;

/**
 * Descends into nested objects and returns plain values unchanged. It suits records like the
 * payout here, which holds no lists.
 */
function renameFields<T>(record: T): Renamed<T> {
  if (typeof record !== 'object' || !record) return record as Renamed<T>;
  // Tests for null and undefined alone, so 0, false and empty texts survive.
  const fields = Object.entries(record).filter(([, value]) => value !== null && value !== undefined);
  return Object.fromEntries(
    fields.map(([name, value]) => [
      name.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase()),
      renameFields(value),
    ]),
  ) as Renamed<T>;
}

export type BridgeXyzLiquidationAddressActivity = Omit<Renamed<ApiLiquidationAddressActivity>, 'receipt'> & {
  receiptInfo?: Renamed<ApiLiquidationAddressActivity>['receipt'];
};

export const BridgeXyzLiquidationAddressActivityMapper = {
  mapActivitiesFromApi: (
    activities: readonly ApiLiquidationAddressActivity[],
  ): BridgeXyzLiquidationAddressActivity[] =>
    activities.map(BridgeXyzLiquidationAddressActivityMapper.mapLiquidationAddressActivity),

  mapLiquidationAddressActivity(
    activity: ApiLiquidationAddressActivity,
  ): BridgeXyzLiquidationAddressActivity {
    const { receipt, ...rest } = renameFields(activity);
    // Without a receipt the key is left out altogether, since spreading undefined adds nothing.
    return { ...rest, ...(receipt && { receiptInfo: receipt }) };
  },
};

/**
 * Typed as plain strings so that `includes` accepts whatever state the service sent.
 */
const STATES: readonly string[] = Object.values(LiquidationAddressActivityState);

export const DisplayActivityValidator = {
  /** Only those in a state that we know, the newest first. */
  filterLiquidationAddressActivities: (
    activities: readonly BridgeXyzLiquidationAddressActivity[],
  ): BridgeXyzLiquidationAddressActivity[] =>
    activities.filter(({ state }) => STATES.includes(state)).sort(newestFirst),
};
