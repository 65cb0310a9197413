/*
 * Describes the card of a late payment, with one detail line and two actions, and tells those two
 * actions apart from others.
 */
import type { LateAction } from '@/features/staking/useLatePayments';
import { StatusLabelType } from '@/ui/status/StatusLabel';
import type { PositionLook } from './StakingListItem';

/** A payment that the partner doesn't list in time. */
export const LATE_LOOK: PositionLook<'transaction', LateAction> = {
  tag: [StatusLabelType.Error, 'sk_label_notSeen'],
  lines: ['transaction'],
  actions: [
    { does: 'retry', title: 'sk_btn_lookAgain', hint: 'sk_des_notSeen', isMain: true },
    { does: 'forget', title: 'sk_btn_forget' },
  ],
};

/**
 * Narrows the type, so a handler for mixed actions can pass these two on without a cast.
 */
export const isLateAction = (action: string): action is LateAction =>
  action === 'retry' || action === 'forget';
