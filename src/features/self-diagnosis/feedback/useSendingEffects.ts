/*
 * Turns the sending state into what the user sees: the overlay opens while waiting, changes its
 * text while sending and closes in all other states. Completion opens the confirmation page.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { CommonActionTypes, commonActions } from '@/state/common';
import { useLatestRef } from '@/utils/hooks/useLatestRef';
import { RouteName } from '@/utils/routeName.table';
import { SendingState } from './useSendInspectionDataUseCase';

const SENDING_TEXTS = {
  loadingMessageTitle: 'xsaving_loading_title',
  loadingMessage: 'cmm_sending_loading',
  isAnimationLooping: true,
};

/** Shows a loading overlay until the report was sent, or the user has cancelled that. */
export function useSendingLoadingEffect(sendingState: SendingState, cancel: () => void): void {
  const dispatch = useDispatch();
  // The overlay is given its cancel function once, when it opens. The ref makes it call the one
  // from the latest render.
  const latestCancel = useLatestRef(cancel);
  useEffect(() => {
    if (sendingState === SendingState.WAITING)
      dispatch(commonActions.showLoading(() => latestCancel.current()));
    else if (sendingState === SendingState.SENDING)
      dispatch({ type: CommonActionTypes.CHANGE_LOADING_MESSAGE, payload: SENDING_TEXTS });
    else dispatch(commonActions.dismissLoading());
  }, [sendingState, dispatch, latestCancel]);
  // Closes the overlay if the page goes away in the middle of sending; the effect above wouldn't
  // run again then.
  useEffect(() => () => void dispatch(commonActions.dismissLoading()), [dispatch]);
}

export function useSendCompletedEffect(sendingState: SendingState, navigation: RootNavigationProp): void {
  useEffect(() => {
    if (sendingState === SendingState.COMPLETED) navigation.navigate(RouteName.SELF_ANALYTIC_SEND_COMPLETED);
  }, [sendingState, navigation]);
}
