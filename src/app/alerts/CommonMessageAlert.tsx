/*
 * Draws the one message that the common state holds, with one button or two, and runs the
 * callbacks stored with it. The buttons first dismiss the message in the store and then act.
 */
import { useDispatch } from 'react-redux';
import { RootNavigation } from '@/features/navigation/rootNavigation';
import type { PlainRoute } from '@/features/navigation/routeParams';
import { commonActions, type Message } from '@/state/common';
import { useTypedSelector } from '@/state/hooks';
import { Alert } from '@/ui/alert/Alert';
import { i18n } from '@/ui/i18n/i18n';

/**
 * A message is either a text key alone or an object with a key and the parameters to fill in.
 */
const textOf = (message: Message | undefined): string | undefined => {
  if (!message) return undefined;
  return typeof message === 'string' ? i18n.t(message) : i18n.t(message.content, message.parameters);
};

/** Shows messages from code outside of screens, sent with `commonActions.showModal`. */
export function CommonMessageAlert() {
  const dispatch = useDispatch();
  const { isShowModal, modalContent } = useTypedSelector(state => state.common);
  const { title, subtitle, okButtonText, cancelButtonText } = modalContent;

  const confirm = () => {
    // Dismissed before the callback runs, so that a callback may send the next message without
    // having it dismissed here. The content of this render stays at hand for the steps after it.
    dispatch(commonActions.dismissModal());
    modalContent.onOkPressedCallback?.();
    if (modalContent.onOkPressRouterName) {
      RootNavigation.navigate(modalContent.onOkPressRouterName as PlainRoute);
    }
  };
  const cancel = () => {
    dispatch(commonActions.dismissModal());
    modalContent.onCancelPressedCallback?.();
  };

  const texts = { isVisible: isShowModal, title: textOf(title), message: textOf(subtitle) };
  // A message without its own button text gets 'cmm_gotIt'. Whether there is a second button
  // depends on `cancelButtonText` alone.
  const okText = textOf(okButtonText || 'cmm_gotIt');
  return cancelButtonText ? (
    <Alert
      {...texts}
      leftButtonText={textOf(cancelButtonText)}
      onLeftButtonClicked={cancel}
      rightButtonText={okText}
      onRightButtonClicked={confirm}
    />
  ) : (
    <Alert {...texts} centerButtonText={okText} onCenterButtonClicked={confirm} />
  );
}
