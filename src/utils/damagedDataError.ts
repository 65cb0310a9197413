/** Stored data that was read but makes no sense, for example because it was cut off. Trying again doesn't help. */
export class DamagedDataError extends Error {
  override readonly name = 'DamagedDataError';
}
