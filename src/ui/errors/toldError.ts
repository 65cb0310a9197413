import { i18n } from '@/ui/i18n/i18n';

/** Its message is for people, in their language. What any other error says is for the log. */
export class ToldError extends Error {
  override readonly name = 'ToldError';
}

/** What a person is told of anything that was thrown. */
export function toToldError(error: unknown): ToldError {
  if (error instanceof ToldError) return error;
  console.warn('toToldError >>> error=', error);
  return new ToldError(i18n.t('general_error'));
}
