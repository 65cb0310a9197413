import { getErrorMessageKey } from './errorCodes.table';

/** A text on its way to the screen that translates it: a key, or a key with the values of its placeholders. */
export type Message = string | { content: string; parameters: Record<string, unknown> };

/** What the application-wide alert shows; the payload of a request for it. */
export interface ModalContent {
  title: string;
  subtitle: Message;
  okButtonText: string;
  /** Called once the button was pressed and the alert is gone. */
  onOkPressedCallback?: () => void;
}

const oops = (subtitle: Message, onOkPressedCallback?: () => void): ModalContent => ({
  title: 'oops',
  subtitle,
  okButtonText: 'understood',
  ...(onOkPressedCallback && { onOkPressedCallback }),
});

export function showOfflineContent(onOk?: () => void): ModalContent {
  return oops('check_connection', onOk);
}

export function needOneCryptoContent(onOk: () => void): ModalContent {
  return oops('dialog_msg_no_coin_support_fiat', onOk);
}

interface ErrorLike {
  name?: string;
  message?: string;
  code?: string | number;
  /** A `SystemError` keeps the text for people here. */
  getValue?: () => string;
}

/** The content for anything that was thrown; nothing when it is no error that could be told. */
export function showErrorContent(error: unknown): ModalContent | undefined {
  const { name, message, code, getValue } = (error ?? {}) as ErrorLike;
  console.log('showErrorContent -> error', error);
  console.log('showErrorContent -> error.message', message);

  if (error === 'general_error') return oops(error);
  if (message === 'balance_not_enough' || message === 'all_balances_not_enough') return oops(message);
  if (typeof error === 'string' && error) return oops(told(error));
  if (typeof error !== 'object' || !error) return undefined;
  if (message === 'qrcode_wrong_format') return oops(message);
  // It says where a schema stumbled, which is for the log.
  if (name === 'UnreadableAnswerError') return oops('general_error');
  if (code !== undefined && code !== null && code !== '') {
    return oops({ content: getErrorMessageKey(code), parameters: { code } });
  }
  return oops(told(name === 'SystemError' && getValue ? getValue.call(error) : message));
}

function told(error: string | undefined): Message {
  return { content: 'error_message', parameters: { error } };
}
