/** iOS asks the person by itself, and its central reports a refusal. */
export async function requireBluetoothPermission(): Promise<void> {}
