/*
 * Carries out the two answers to a payment that is still missing from the list. `ask` stores a
 * delegation, which opens the alert; its buttons clear it and pass it on to `act`, which callers
 * can also use directly. Forgetting goes by id and card, while a retry refetches and then reads
 * the database to see whether the row is still local.
 */
import { useState } from 'react';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { isLocal, type UserDelegation } from '@/database/delegations/userDelegation';
import { forgetSent } from '@/services/staking/sentMoney';
import { requireCurrentCardId } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { Alert } from '@/ui/alert/Alert';
import { ErrorAlert } from '@/ui/errors/ErrorAlert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';

export type LateAction = 'retry' | 'forget';

/**
 * What the user can do about a payment that the other side doesn't list in time: check again, or remove it by hand. Render
 * `element` on the page.
 */
export function useLatePayments(refetch: () => Promise<boolean>) {
  const { t } = useTranslation();
  const { whileLoading } = useRootLoadingView();
  const [failure, setFailure] = useState<Error>();
  const [asked, setAsked] = useState<UserDelegation>();
  const act = async (action: LateAction, { id = '', coinType }: UserDelegation) => {
    // Read before the wait, so the query after the refetch is for the same card even if another
    // one becomes current.
    const cardId = requireCurrentCardId(getStore().getState(), 'useLatePayments');
    if (action === 'forget') return forgetSent(id, cardId);
    // A rejection becomes undefined and ends quietly, while a plain false is shown as an error.
    const isTold = await whileLoading(refetch()).catch(() => undefined);
    if (isTold === undefined) return;
    if (!isTold) return setFailure(new Error(t('ct_X_con_title_apiFaild')));
    const rows = getDelegationRepository().queryDelegationsByFilter({ cardId, coinTypes: [coinType] });
    if (rows.some(row => row.id === id && isLocal(row.status))) setFailure(new Error(t('sk_error_notSeen')));
  };
  const answer = (action: LateAction) => {
    setAsked(undefined);
    // `asked` still holds this render's value, so clearing the state first doesn't lose the
    // delegation.
    if (asked) void act(action, asked);
  };
  const element = (
    <>
      <Alert
        isVisible={!!asked}
        title={t('sk_label_notSeen')}
        message={t('sk_des_notSeen')}
        leftButtonText={t('sk_btn_forget')}
        onLeftButtonClicked={() => answer('forget')}
        rightButtonText={t('sk_btn_lookAgain')}
        onRightButtonClicked={() => answer('retry')}
        onAndroidHardwareBackPressed={() => setAsked(undefined)}
      />
      <ErrorAlert error={failure} />
    </>
  );
  return { act, ask: setAsked, element };
}
