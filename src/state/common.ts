/** The message modal and the loading overlay for code outside of screens. */

import type { UnknownAction } from '@reduxjs/toolkit';
import { delay, put, select } from 'redux-saga/effects';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { TextKey } from '@/ui/i18n/translations';
import { named } from '@/utils/names';
import type { RouteName } from '@/utils/routeName.table';
import type { RootState } from './store';

/** A translation key, optionally with parameters. */
export type Message = TextKey | '' | { content: TextKey; parameters: Record<string, string | number> };

/**
 * The empty strings allowed for title and subtitle stand for the state without a modal.
 */
export interface ModalContent {
  logo: unknown;
  title: TextKey | '';
  subtitle: Message;
  okButtonText?: TextKey;
  /** Without it, the modal has a single centred button. */
  cancelButtonText?: TextKey;
  onOkPressedCallback?: () => void;
  onCancelPressedCallback?: () => void;
  /** Must be a screen without parameters. */
  onOkPressRouterName?: RouteName;
}

/**
 * Callbacks are kept beside plain values, so this state can't be written as JSON and read back
 * whole.
 */
export interface CommonState {
  modalContent: ModalContent;
  isShowModal: boolean;
  isLoading: boolean;
  loadingMessage?: TextKey | '';
  loadingMessageTitle?: TextKey | '';
  isCancelable?: boolean;
  isAnimationLooping?: boolean;
  isText?: boolean;
  cancelLoadingCallback?: () => void;
  loadingCallback?: () => void;
}

/**
 * The callbacks are listed as undefined on purpose: when this is spread over the state, a key that
 * is left out would keep the callback of the last overlay.
 */
const hiddenOverlay: Partial<CommonState> & { isLoading: false } = {
  isLoading: false,
  loadingMessage: '',
  loadingMessageTitle: '',
  isCancelable: false,
  isAnimationLooping: false,
  isText: false,
  cancelLoadingCallback: undefined,
  loadingCallback: undefined,
};

const emptyModal: ModalContent = { logo: '', title: '', subtitle: '' };

/**
 * The required `isLoading` comes from the spread, which is why the type of `hiddenOverlay` fixes
 * it to false.
 */
export const initialState: CommonState = { modalContent: emptyModal, isShowModal: false, ...hiddenOverlay };

/**
 * Showing takes two steps: the reducer ignores SHOW_MODAL_REQUESTED and SHOW_LOADING_REQUESTED,
 * and the generators below put SHOW_MODAL and SHOW_LOADING after their waits. The two dismissals
 * have no second step. The reducer handles them at once, although they are called requests, too.
 */
export const CommonActionTypes = named([
  'SHOW_MODAL_REQUESTED',
  'SHOW_MODAL',
  'DISMISS_MODAL_REQUESTED',
  'SHOW_LOADING_REQUESTED',
  'SHOW_LOADING',
  'DISMISS_LOADING_REQUESTED',
  'CHANGE_LOADING_MESSAGE',
  'RESET_STORE_REQUESTED',
  'CONVERT_AND_REPORT_TO_SENTRY',
]);

export interface ReportPayload {
  error: unknown;
  filePath: string;
  caller: string;
}

export const commonActions = {
  showModal: (payload: ModalContent) => ({ type: CommonActionTypes.SHOW_MODAL_REQUESTED, payload }),
  dismissModal: () => ({ type: CommonActionTypes.DISMISS_MODAL_REQUESTED }),
  /** Whoever waits for a service passes a way out: it may never answer. */
  showLoading: (cancelLoadingCallback?: () => void) => ({
    type: CommonActionTypes.SHOW_LOADING_REQUESTED,
    payload: { isCancelable: !!cancelLoadingCallback, cancelLoadingCallback },
  }),
  dismissLoading: () => ({ type: CommonActionTypes.DISMISS_LOADING_REQUESTED }),
  // Leaves the state as it is. The payload is meant for `reportToSentry`.
  convertAndReportToSentry: (payload: ReportPayload) => ({
    type: CommonActionTypes.CONVERT_AND_REPORT_TO_SENTRY,
    payload,
  }),
};

export const commonSelectors = {
  isShowModal: (state: RootState) => state.common.isShowModal,
  isLoading: (state: RootState) => state.common.isLoading,
};

interface PayloadAction<T> extends UnknownAction {
  payload: T;
}

export function commonReducer(state = initialState, action: UnknownAction): CommonState {
  // `never` can be assigned to a field of any type, so the compiler doesn't check the payloads
  // here. Each case relies on the sender for the right shape, and gets undefined if the action has
  // no payload.
  const { payload } = action as PayloadAction<never>;
  switch (action.type) {
    case CommonActionTypes.SHOW_MODAL:
      return { ...state, modalContent: payload, isShowModal: true };
    case CommonActionTypes.DISMISS_MODAL_REQUESTED:
      // The content is emptied together with the flag, so the callbacks of a closed modal aren't
      // kept.
      return { ...state, modalContent: emptyModal, isShowModal: false };
    case CommonActionTypes.SHOW_LOADING:
      return { ...state, ...overlayOf(payload), isLoading: true };
    case CommonActionTypes.DISMISS_LOADING_REQUESTED:
      return { ...state, ...hiddenOverlay };
    case CommonActionTypes.CHANGE_LOADING_MESSAGE: {
      // Unlike SHOW_LOADING, this reads the text from `loadingMessage`, not from `message`. A
      // field that the payload lacks becomes undefined, while the callbacks and the visibility
      // stay.
      const { loadingMessageTitle, loadingMessage, isAnimationLooping } = payload as CommonState;
      return { ...state, loadingMessageTitle, loadingMessage, isAnimationLooping };
    }
    case CommonActionTypes.RESET_STORE_REQUESTED:
      return initialState;
    default:
      return state;
  }
}

/**
 * Requests call the text `message`, whereas the state calls it `loadingMessage`. The original name
 * is omitted so that the compiler rejects it in a request.
 */
interface LoadingPayload extends Partial<Omit<CommonState, 'loadingMessage'>> {
  message?: TextKey;
}

/** Fields that aren't in the request are reset. */
function overlayOf(payload: LoadingPayload | undefined): Partial<CommonState> {
  // Each key is present even if its value is undefined, because only then does the spread in the
  // reducer overwrite the previous value. Without a payload, all seven fields become undefined,
  // and an earlier cancel callback can't be called by the new overlay.
  return {
    loadingMessage: payload?.message,
    loadingMessageTitle: payload?.loadingMessageTitle,
    isCancelable: payload?.isCancelable,
    isAnimationLooping: payload?.isAnimationLooping,
    isText: payload?.isText,
    cancelLoadingCallback: payload?.cancelLoadingCallback,
    loadingCallback: payload?.loadingCallback,
  };
}

/** Native modals need a moment to close before the next one can open. */
const STEP_MS = 300;

/**
 * With nothing in the way, the overlay opens after 300 ms. If a modal is open, it is dismissed at
 * 300 ms and the overlay follows at 900 ms, because the wait inside the condition and the one
 * after it add up.
 */
export function* showLoading(action: UnknownAction) {
  if ((yield select(commonSelectors.isShowModal)) as boolean) {
    yield delay(STEP_MS);
    yield put(commonActions.dismissModal());
    yield delay(STEP_MS);
  }
  yield delay(STEP_MS);
  yield put({ type: CommonActionTypes.SHOW_LOADING, payload: action.payload });
}

export function* showModal(action: UnknownAction) {
  // Both flags are read before the first wait, so they describe the screen at the time of the
  // request.
  const isLoading = (yield select(commonSelectors.isLoading)) as boolean;
  const isShowModal = (yield select(commonSelectors.isShowModal)) as boolean;
  // The overlay goes first and the modal after it, each with its own wait. With both open, they
  // close at 300 and 600 ms and the new modal opens at 900 ms. With one open it takes 600 ms, with
  // none 300 ms.
  if (isLoading) {
    yield delay(STEP_MS);
    yield put(commonActions.dismissLoading());
  }
  if (isShowModal) {
    yield delay(STEP_MS);
    yield put(commonActions.dismissModal());
  }
  yield delay(STEP_MS);
  yield put({ type: CommonActionTypes.SHOW_MODAL, payload: action.payload });
}

/**
 * Not a generator, since it neither waits nor changes state. Reports get the purchase domain
 * whoever the caller is, and the file path is attached as extra data.
 */
export function reportToSentry(action: UnknownAction): void {
  const { error, filePath, caller } = action.payload as ReportPayload;
  SentryWrapper.reportError(error, { domain: SentryDomain.Purchase, caller, extras: { filePath } });
}
