/** What the user can do about a payment that the partner doesn't list in time: check again, or remove it by hand. */
import { useState } from 'react';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, type UserDelegation } from '@/database/delegations/userDelegation';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { StatusLabelType } from '@/ui/status/StatusLabel';
import type { PositionLook } from './StakingListItem';

/**
 * "retry" fetches again and keeps the record, while "forget" deletes it from the database.
 */
export type LateAction = 'retry' | 'forget';

export const LATE_LOOK: PositionLook<'transaction', LateAction> = {
  tag: [StatusLabelType.Error, 'sk_label_notSeen'],
  lines: ['transaction'],
  actions: [
    { does: 'retry', title: 'sk_btn_lookAgain', hint: 'sk_des_notSeen', isMain: true },
    { does: 'forget', title: 'sk_btn_forget' },
  ],
};

/**
 * A type guard: after it returns true, the compiler accepts the string as a `LateAction` and thus
 * as an argument of `act`.
 */
export const isLateAction = (action: string): action is LateAction =>
  action === 'retry' || action === 'forget';

/** Render `element` on the page. */
export function useLatePayments(refetch: () => Promise<unknown>) {
  const { t } = useTranslation();
  const { setLoading } = useRootLoadingView();
  const [failure, setFailure] = useState<Error>();
  const act = async (action: LateAction, { id = '', coinType }: UserDelegation) => {
    // Read when the user acts, not when the page renders, so the action applies to the card that
    // is current at that moment.
    const cardId = requireCurrentCardId(getStore().getState(), 'useLatePayments');
    const repository = getDelegationRepository();
    // Ends here: deleting needs neither the refetch nor the loading view.
    if (action === 'forget') return repository.deleteDelegation(cardId, id);
    setLoading(true);
    await refetch();
    setLoading(false);
    // The result of `refetch` isn't used. The database is read again instead, so `refetch` must
    // have stored what it found by the time it resolves.
    const rows = repository.queryDelegationsByFilter({ cardId, coinTypes: [coinType] });
    // The same ID with a status that is still local means that the payment wasn't found. If the
    // row is gone or its status has moved on, no error appears. Each failure makes a new `Error`,
    // so a repeated one still changes the state.
    if (rows.some(row => row.id === id && isLocal(row.status))) setFailure(new Error(t('sk_error_notSeen')));
  };
  return { act, element: <ErrorAlert error={failure} /> };
}
