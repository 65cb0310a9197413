/** Messages that the maker would send to a phone. */
interface Message {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

interface Handlers {
  onReceiveNewNotification(message: Message): void;
  onNotifyHandled(message: Message): void;
}

/**
 * Until listen is called, arrive and tap do nothing: their message is dropped and not kept for
 * later.
 */
let handlers: Handlers | undefined;

/**
 * Holds one listener; another call replaces the one before.
 */
export const listen = (listener: Handlers): void => {
  handlers = listener;
};

const MESSAGE: Message = {
  title: 'Sui is here',
  body: 'Add it to your wallet, and send and receive it as any other coin.',
  additionalData: { notificationType: 'PushNotification', routeName: 'Notification' },
};

export const pushToPhone = {
  arrive: (message = MESSAGE) => handlers?.onReceiveNewNotification(message),
  tap: (message = MESSAGE) => handlers?.onNotifyHandled(message),
};

declare global {
  /** For tests. */
  var simulatedPush: typeof pushToPhone | undefined;
}
// Set when the module loads, so tests can use it once something has imported it.
globalThis.simulatedPush = pushToPhone;
