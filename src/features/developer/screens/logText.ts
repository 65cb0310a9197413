import { maskUrlsDeep } from '@/utils/maskUrl';

const SECRETS = new Set(['token', 'otp']);

/** Logs leave the phone with a report: what opens somebody's account stays out of them, also in a link. */
export const toLogText = (value: unknown): string =>
  JSON.stringify(
    maskUrlsDeep(value),
    (key, field) => (SECRETS.has(key) && typeof field === 'string' ? '***' : field),
    2,
  );
