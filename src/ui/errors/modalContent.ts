import { getErrorMessageKey } from './errorCodes.table';

/** A text that the screen translates: a key, optionally with the values of its placeholders. */
export type Message = string | { content: string; parameters: Record<string, unknown> };

/** The content of the application-wide alert. */
export interface ModalContent {
  title: string;
  subtitle: Message;
  okButtonText: string;
  /** Called once the alert has closed after the button was pressed. */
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
  /** The message for users, in a `SystemError`. */
  getValue?: () => string;
}

/** The content for any thrown value. Undefined if it isn't an error. */
export function showErrorContent(error: unknown): ModalContent | undefined {
  const { name, message, code, getValue } = (error ?? {}) as ErrorLike;
  console.log('showErrorContent -> error', error);
  console.log('showErrorContent -> error.message', message);

  if (error === 'general_error') return oops(error);
  if (message === 'balance_not_enough' || message === 'all_balances_not_enough') return oops(message);
  if (typeof error === 'string' && error) return oops(told(error));
  if (typeof error !== 'object' || !error) return undefined;
  if (message === 'qrcode_wrong_format') return oops(message);
  // Their messages are technical and only meant for the log.
  if (name === 'FetcherError' || name === 'UnreadableAnswerError') return oops('general_error');
  if (code !== undefined && code !== null && code !== '') {
    return oops({ content: getErrorMessageKey(code), parameters: { code } });
  }
  return oops(told(name === 'SystemError' && getValue ? getValue.call(error) : message));
}

function told(error: string | undefined): Message {
  return { content: 'error_message', parameters: { error } };
}
