/** A push message. */
export interface PushNotification {
  title?: string;
  body?: string;
  additionalData?: Record<string, unknown>;
}

export interface PushHandlers {
  /** It arrived while the app was in use. */
  onReceiveNewNotification: (notification: PushNotification) => void;
  /** The user tapped it. */
  onNotifyHandled: (notification: PushNotification) => void;
}

export interface PushClient {
  /** Starts receiving messages for this installation. */
  initOneSignal(appId: string, installId: string, handlers: PushHandlers): Promise<void>;
  /** The phone asks the user, but only once. */
  requestPermission(): Promise<boolean>;
}
