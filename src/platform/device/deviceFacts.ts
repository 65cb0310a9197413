export interface DeviceFacts {
  platform: 'android' | 'ios' | 'web';
  /** As people read it, such as "1.4.2". */
  appVersion: string;
  buildNumber: string;
  /** A program that plays a phone, for developers. */
  isEmulated: boolean;
  /** What the phone calls itself; it names this phone on a paired card. */
  deviceName: string;
  /** The package that installed the application, such as "com.android.vending"; empty when nobody says. */
  getInstallerName(): Promise<string>;
  /** The phone's protection is broken: other programs may read what this one keeps. */
  isRooted(): Promise<boolean>;
  isInDeveloperMode(): Promise<boolean>;
}
