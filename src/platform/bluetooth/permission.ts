/** Nothing to do: iOS asks by itself, and Bluetooth then reports a refusal. */
export async function requireBluetoothPermission(): Promise<void> {}
