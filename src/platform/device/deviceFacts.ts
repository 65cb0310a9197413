export interface DeviceFacts {
  platform: 'android' | 'ios' | 'web';
  /** The version that users see, such as "1.4.2". */
  appVersion: string;
  buildNumber: string;
  /** The app runs in an emulator. */
  isEmulated: boolean;
  /** The phone's own name. It identifies this phone on a paired card. */
  deviceName: string;
  /** The package that installed the app, such as "com.android.vending". Empty if it's unknown. */
  getInstallerName(): Promise<string>;
  /** The phone is rooted, so other programs may read the app's data. */
  isRooted(): Promise<boolean>;
  isInDeveloperMode(): Promise<boolean>;
}
