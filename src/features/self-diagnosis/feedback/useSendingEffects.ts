import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import type { RootNavigationProp } from '@/features/navigation/hooks';
import { CommonActionTypes, commonActions } from '@/state/common';
import { RouteName } from '@/utils/routeName.table';
import { SendingState } from './useSendInspectionDataUseCase';

const SENDING_TEXTS = {
  loadingMessageTitle: 'xsaving_loading_title',
  loadingMessage: 'cmm_sending_loading',
  isAnimationLooping: true,
};

/** Shows a loading overlay until the report was sent. */
export function useSendingLoadingEffect(sendingState: SendingState): void {
  const dispatch = useDispatch();
  useEffect(() => {
    if (sendingState === SendingState.WAITING) dispatch(commonActions.showLoading());
    else if (sendingState === SendingState.SENDING)
      dispatch({ type: CommonActionTypes.CHANGE_LOADING_MESSAGE, payload: SENDING_TEXTS });
    else if (sendingState !== SendingState.IDLE) dispatch(commonActions.dismissLoading());
  }, [sendingState, dispatch]);
  useEffect(() => () => void dispatch(commonActions.dismissLoading()), [dispatch]);
}

export function useSendCompletedEffect(sendingState: SendingState, navigation: RootNavigationProp): void {
  useEffect(() => {
    if (sendingState === SendingState.COMPLETED) navigation.navigate(RouteName.SELF_ANALYTIC_SEND_COMPLETED);
  }, [sendingState, navigation]);
}
