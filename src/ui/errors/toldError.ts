import { i18n } from '@/ui/i18n/i18n';

/** An error with a translated message for users. Messages of other errors are only for the log. */
export class ToldError extends Error {
  override readonly name = 'ToldError';
}

/** Converts any thrown value to an error with a message for users. */
export function toToldError(error: unknown): ToldError {
  if (error instanceof ToldError) return error;
  console.warn('toToldError >>> error=', error);
  return new ToldError(i18n.t('general_error'));
}
