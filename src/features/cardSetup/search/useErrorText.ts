import { BluetoothErrorCode } from '@/platform/bluetooth/errorCodes.table';

const texts: Partial<Record<number, (message: string) => string>> = {
  [BluetoothErrorCode.PoweredOff]: () => 'Please turn on your Bluetooth',
  [BluetoothErrorCode.Unsupported]: () => 'Bluetooth not supported',
  [BluetoothErrorCode.Unauthorized]: () => 'Bluetooth permission denied',
  [BluetoothErrorCode.Disconnected]: message => `Device disconnected: ${message}`,
};

/** The text for a failed scan. Without an error it's a space, so that the line keeps its height. */
export function useErrorText(error: Error | undefined): string {
  if (!error) return ' ';
  const code = 'errorCode' in error ? Number(error.errorCode) : undefined;
  const textOf = code === undefined ? undefined : texts[code];
  return textOf?.(error.message) ?? `Unknown error - Error: ${error.message}`;
}
