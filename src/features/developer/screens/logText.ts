import { maskUrlsDeep } from '@/utils/maskUrl';

const SECRETS = new Set(['token', 'otp']);

/** Logs are sent with error reports, so secrets must be removed, also from links. */
export const toLogText = (value: unknown): string =>
  JSON.stringify(
    maskUrlsDeep(value),
    (key, field) => (SECRETS.has(key) && typeof field === 'string' ? '***' : field),
    2,
  );
