/** A message that came from outside, and may have woken the phone. */
export interface PushNotification {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

export interface PushHandlers {
  /** It arrived while somebody uses the application. */
  onReceiveNewNotification: (notification: PushNotification) => void;
  /** Somebody tapped it. */
  onNotifyHandled: (notification: PushNotification) => void;
}

export interface PushClient {
  /** Messages for this installation reach the handlers from now on. */
  initOneSignal(appId: string, installId: string, handlers: PushHandlers): Promise<void>;
  /** The phone asks its owner, once. */
  requestPermission(): Promise<boolean>;
}
