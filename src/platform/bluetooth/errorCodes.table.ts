/** Error codes of Bluetooth LE. The numbers are those of react-native-ble-plx, whose errors reach callers unchanged. */
export enum BluetoothErrorCode {
  Cancelled = 2,
  /** The card is out of reach, switched off or taken by another phone. */
  TimedOut = 3,
  Unsupported = 100,
  /** The user hasn't allowed the app to use Bluetooth. */
  Unauthorized = 101,
  PoweredOff = 102,
  /** The phone reached the card but lost the connection. */
  ConnectionFailed = 200,
  Disconnected = 201,
  /** The phone hasn't noticed yet that the last connection was lost. */
  AlreadyConnected = 203,
  /** The connection was lost before the request. */
  NotConnected = 205,
  /** Android counts them: too many in a short time. */
  SearchRefused = 600,
  /** Android 11 and older search only while the phone's location is on. */
  LocationOff = 601,
}
