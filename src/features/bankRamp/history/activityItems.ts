/*
 * Turns raw deposit and payout activities into finished rows for the history list. Both directions
 * take the same path: a table gives the tag, the progress step and the note for the activity's
 * type or state, and the mapper adds the amount, symbol, time and details. Deposits are filtered
 * and merged by deposit id first, while payouts are mapped as they come. An activity whose mapping
 * throws is logged and dropped. Notes are translated during the mapping, so a row keeps the
 * language of that moment.
 */
import { LiquidationAddressActivityState as State } from '@/coins/bankRamp.table';
import {
  type BridgeXyzLiquidationAddressActivity,
  type BridgeXyzVirtualAccountActivity,
  BridgeXyzVirtualAccountActivityMapper,
  lastTimeOf,
  BridgeXyzAccountActivityType as Type,
} from '@/services/bankRamp/activities';
import { BridgeUtils } from '@/services/bankRamp/bridgeUtils';
import { toDateTimeText } from '@/ui/i18n/dateText';
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { toShownAmount } from '@/ui/numbers/shownAmount';
import { StatusLabelType } from '@/ui/status/StatusLabel';

/**
 * What the tag of a row can say. Several states share a value: a refund under way and a failed one
 * are both REFUNDING.
 */
export enum BridgeXyzHistoryUiTagType {
  MICRODEPOSIT = 'microdeposit',
  IN_PROGRESS = 'inProgress',
  SUCCESS = 'success',
  REFUNDING = 'refunding',
  REFUNDED = 'refunded',
}

const Tag = BridgeXyzHistoryUiTagType;

/** The text and colour of each tag. */
export const TAGS: Record<BridgeXyzHistoryUiTagType, [textKey: TextKey, label: StatusLabelType]> = {
  [Tag.MICRODEPOSIT]: ['bridgeXyz_history_tag_microDeposit', StatusLabelType.Info],
  [Tag.IN_PROGRESS]: ['bridgeXyz_history_tag_inProgress', StatusLabelType.Warning],
  [Tag.SUCCESS]: ['bridgeXyz_history_tag_success', StatusLabelType.Success],
  [Tag.REFUNDING]: ['bridgeXyz_history_tag_refunding', StatusLabelType.Error],
  [Tag.REFUNDED]: ['bridgeXyz_history_tag_refunded', StatusLabelType.Error],
};

/** How far a payment has progressed. Each step includes the earlier ones. */
export enum FundReceivingStatus {
  /**
   * The numbers rise from 0 in the order of the steps. As this one is 0, compare a missing step
   * with undefined and don't test for truthiness.
   */
  FUNDS_RECEIVED,
  PAYMENT_SUBMITTED,
  PAYMENT_PROCESSED,
}

const Step = FundReceivingStatus;

export interface UiBridgeXyzActivityDetailItem {
  /**
   * Undefined where no progress applies, such as for refunds and canceled payouts.
   */
  fundReceivingStatus?: FundReceivingStatus;
  /** The link to the receipt. */
  url?: string;
  note?: string;
  /** The bank account that receives a payout. */
  bankName?: string;
  bankAccountNumberLast4?: string;
}

export interface UiBridgeXyzActivityItem {
  id: string;
  tagType: BridgeXyzHistoryUiTagType;
  amountText: string;
  symbolText: string;
  /**
   * Empty if the time of the activity can't be parsed.
   */
  timestampText: string;
  /** The details that a press expands. Without them, the row can't be pressed. */
  detailItem?: UiBridgeXyzActivityDetailItem;
}

/**
 * What the type or state alone decides. The rest of an item comes from the activity itself.
 */
interface Row {
  tag: BridgeXyzHistoryUiTagType;
  step?: FundReceivingStatus;
  noteKey?: TextKey;
}

/**
 * `Record` makes the compiler ask for a row when a type is added. The refund rows have no note,
 * which leaves room for the refund's own reason in the mapper.
 */
const DEPOSITS: Record<Type, Row> = {
  [Type.MICRODEPOSIT]: { tag: Tag.MICRODEPOSIT },
  [Type.FUNDS_SCHEDULED]: { tag: Tag.IN_PROGRESS },
  [Type.FUNDS_RECEIVED]: {
    tag: Tag.IN_PROGRESS,
    step: Step.FUNDS_RECEIVED,
    noteKey: 'bridgeXyz_history_con_waitFewMinutes',
  },
  [Type.IN_REVIEW]: {
    tag: Tag.IN_PROGRESS,
    step: Step.FUNDS_RECEIVED,
    noteKey: 'bridgeXyz_history_con_inReview',
  },
  [Type.PAYMENT_SUBMITTED]: {
    tag: Tag.IN_PROGRESS,
    step: Step.PAYMENT_SUBMITTED,
    noteKey: 'bridgeXyz_history_con_mayBeDelayed',
  },
  [Type.PAYMENT_PROCESSED]: {
    tag: Tag.SUCCESS,
    step: Step.PAYMENT_PROCESSED,
    noteKey: 'bridgeXyz_history_con_receiveFromBank',
  },
  [Type.REFUND_IN_FLIGHT]: { tag: Tag.REFUNDING },
  [Type.REFUND_FAILED]: { tag: Tag.REFUNDING },
  [Type.REFUND]: { tag: Tag.REFUNDED },
};

/**
 * Here the refund states have fixed notes, unlike in the table of deposits. They have no step, so
 * their details show no progress.
 */
const PAYOUTS: Record<State, Row> = {
  [State.IN_REVIEW]: {
    tag: Tag.IN_PROGRESS,
    step: Step.FUNDS_RECEIVED,
    noteKey: 'bridgeXyz_history_offramp_notes_inReview',
  },
  [State.FUNDS_RECEIVED]: { tag: Tag.IN_PROGRESS, step: Step.FUNDS_RECEIVED },
  [State.PAYMENT_SUBMITTED]: { tag: Tag.IN_PROGRESS, step: Step.PAYMENT_SUBMITTED },
  [State.PAYMENT_PROCESSED]: {
    tag: Tag.SUCCESS,
    step: Step.PAYMENT_PROCESSED,
    noteKey: 'bridgeXyz_history_offramp_notes_PaymentProcessed',
  },
  [State.CANCELED]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_cancel' },
  [State.ERROR]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_error' },
  [State.UNDELIVERABLE]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_undeliverable' },
  [State.RETURNED]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_returned' },
  [State.REFUND_IN_FLIGHT]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_returned' },
  [State.REFUND_FAILED]: { tag: Tag.REFUNDING, noteKey: 'bridgeXyz_history_offramp_notes_error' },
  [State.REFUND]: { tag: Tag.REFUNDED, noteKey: 'bridgeXyz_history_offramp_notes_refunded' },
};

/**
 * A payout's state is only cast to its enum, so a value outside the table can get here. Throwing
 * lets `mapReadable` leave out that one activity.
 */
function requireRow<Kind extends string>(rows: Record<Kind, Row>, kind: Kind, message: string): Row {
  const row = rows[kind];
  if (!row) throw new Error(`UiBridgeXyzActivityItemMapper.${message}: ${kind}`);
  return row;
}

/**
 * Undefined without a key, so that `??` in the deposit mapper can go on to the refund's reason.
 */
const noteOf = ({ noteKey }: Row): string | undefined => noteKey && i18n.t(noteKey);
/**
 * An empty amount and the number 0 both become '0' before formatting.
 */
const amountOf = (amount: string | number): string => toShownAmount(String(amount || '0'));
/**
 * An unreadable time gives an empty text and keeps the row, whereas an unknown type drops the row.
 */
const timeOf = (text = ''): string => (Number.isNaN(Date.parse(text)) ? '' : toDateTimeText(new Date(text)));

/** Skip unreadable entries, so that the others are still shown. */
function mapReadable<T extends { id: string }>(
  activities: readonly T[],
  map: (activity: T) => UiBridgeXyzActivityItem,
): UiBridgeXyzActivityItem[] {
  // `flatMap` turns the empty array into nothing: of three activities with a bad second one, two
  // rows remain.
  return activities.flatMap(activity => {
    try {
      return map(activity);
    } catch (error) {
      console.error(`UiBridgeXyzActivityItemMapper >>> ${activity.id} left out:`, String(error));
      return [];
    }
  });
}

export const UiBridgeXyzActivityItemMapper = {
  // The filter has to run before the merge, so that an entry of an invalid type can't take part in
  // it. The mapper is passed on without its object, which works because it doesn't use `this`.
  mapBridgeVirtualAccountActivities: (
    activities: readonly BridgeXyzVirtualAccountActivity[],
  ): UiBridgeXyzActivityItem[] =>
    mapReadable(
      BridgeXyzVirtualAccountActivityMapper.mergeBridgeActivityByDepositId(
        activities.filter(({ type }) =>
          BridgeXyzVirtualAccountActivityMapper.isValidBridgeVirtualAccountActivity(type),
        ),
      ),
      UiBridgeXyzActivityItemMapper.mapBridgeVirtualAccountActivity,
    ),

  mapBridgeVirtualAccountActivity(activity: BridgeXyzVirtualAccountActivity): UiBridgeXyzActivityItem {
    const { id, type, amount, currency, paymentInfo, refundInfo, receiptInfo } = activity;
    const row = requireRow(DEPOSITS, type, 'mapTypeFromVaType >>> not supported type');
    // Show the deposited amount until the coins have arrived, and then the received amount.
    const isSubmitted = type === Type.PAYMENT_SUBMITTED && !!receiptInfo;
    const isProcessed = type === Type.PAYMENT_PROCESSED;
    // A submitted deposit with a receipt takes the payment's currency, a processed one the
    // receipt's symbol, and the others, also a submitted one without a receipt, the deposited
    // currency. A processed deposit without a receipt gets an empty symbol.
    const symbol = isSubmitted ? paymentInfo.currency : isProcessed ? receiptInfo?.symbol : currency;
    // Microdeposits and scheduled funds get no details. For the others, the table's note comes
    // first, then the refund's reason, then an empty text. The receipt is linked only once the
    // deposit is processed.
    return {
      id,
      tagType: row.tag,
      amountText: amountOf((isSubmitted && receiptInfo?.initialAmount) || amount),
      symbolText: (symbol ?? '').toUpperCase(),
      timestampText: timeOf(lastTimeOf(activity)),
      detailItem:
        type === Type.MICRODEPOSIT || type === Type.FUNDS_SCHEDULED
          ? undefined
          : {
              fundReceivingStatus: row.step,
              note: noteOf(row) ?? refundInfo?.reason ?? '',
              url: isProcessed ? receiptInfo?.url : undefined,
            },
    };
  },

  fromLiquidationAddressActivities: (
    activities: readonly BridgeXyzLiquidationAddressActivity[],
  ): UiBridgeXyzActivityItem[] =>
    mapReadable(activities, UiBridgeXyzActivityItemMapper.fromLiquidationAddressActivity),

  fromLiquidationAddressActivity(activity: BridgeXyzLiquidationAddressActivity): UiBridgeXyzActivityItem {
    const { id, state, amount, currency, destination, receiptInfo } = activity;
    const row = requireRow(PAYOUTS, state as State, 'mapTypeFromLA >>> not supported state');
    // If no account matches, the details show '-' for the bank's name and the last digits.
    const account = BridgeUtils.getExternalAccountMap()[destination?.externalAccountId ?? ''];
    const isProcessed = state === State.PAYMENT_PROCESSED;
    // Amount and symbol are chosen as a pair, so that the received amount doesn't get the currency
    // that was sent. If 100 usdc were sent and 99.5 usd arrived, the row shows 100 with USDC until
    // the payout is processed, and then 99.5 with USD.
    const { outgoingAmount, destinationCurrency } = receiptInfo ?? {};
    // Without the amount that has arrived, show the amount that was sent.
    const [shown, symbol] =
      isProcessed && outgoingAmount ? [outgoingAmount, destinationCurrency ?? ''] : [amount, currency];
    return {
      id,
      tagType: row.tag,
      amountText: amountOf(shown),
      symbolText: symbol.toUpperCase(),
      timestampText: timeOf(lastTimeOf(activity)),
      detailItem: {
        fundReceivingStatus: row.step,
        note: noteOf(row),
        url: isProcessed ? receiptInfo?.url : undefined,
        bankName: account?.bankName ?? '-',
        bankAccountNumberLast4: account?.account?.last4 ?? '-',
      },
    };
  },
};
