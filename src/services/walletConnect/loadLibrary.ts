/**
 * Imports the library on demand and keeps the module, so that synchronous code can use it
 * afterwards.
 */
type Library = typeof import('./library');

let library: Library | undefined;

export async function loadLibrary(): Promise<Library> {
  library ??= await import('./library');
  return library;
}

export function requireLibrary(): Library {
  if (!library) throw new Error('WalletKit is not initialized');
  return library;
}
