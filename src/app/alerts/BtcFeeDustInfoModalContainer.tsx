/*
 * Turns a flag in the store into a single call that opens a sheet with the dust explanation.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { flowActions, selectIsBtcFeeDustInfoModalVisible } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';

/** The flag asks for the explanation; from then on the sheet is the person's to close. */
export function BtcFeeDustInfoModalContainer() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const modalRef = useCommonModalRef();
  const isRequested = useTypedSelector(selectIsBtcFeeDustInfoModalVisible);
  useEffect(() => {
    if (!isRequested) return;
    modalRef.current?.showModal({
      title: t('feeAdjustment_title_dustHint'),
      content: t('feeAdjustment_des_dustHint'),
    });
    // Cleared as soon as the sheet has been asked to open, so the next request changes the flag
    // again. Left set, it would reopen the sheet whenever `t` changed.
    dispatch(flowActions.btcFeeDustInfoModalHidden());
  }, [isRequested, dispatch, modalRef, t]);
  return <CommonModal modalRef={modalRef} />;
}
