/**
 * What a Bluetooth LE central calls its errors, as far as anybody tells them apart. The numbers are those of
 * react-native-ble-plx, whose errors reach callers as they are.
 */
export enum BluetoothErrorCode {
  /** The card is out of reach, switched off or taken by another phone. */
  TimedOut = 3,
  Unsupported = 100,
  /** The person has not allowed the application to use Bluetooth. */
  Unauthorized = 101,
  PoweredOff = 102,
  /** The phone reached the card, and could not hold it. */
  ConnectionFailed = 200,
  Disconnected = 201,
}
