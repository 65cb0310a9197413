import { messageOf } from './texts';

/** Stored data that was read but makes no sense, for example because it was cut off. Trying again doesn't help. */
export class DamagedDataError extends Error {
  override readonly name = 'DamagedDataError';

  constructor(key: string, cause: unknown) {
    super(`${key} can't be read: ${messageOf(cause)}`, { cause });
  }
}
