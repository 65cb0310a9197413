import { Config } from '@/platform/config/config';

/** Whether a page is the payment service's own, on which people say who they are. */
export function isInformationHost(url: string): boolean {
  const host = Config.getWalletConnectPayHost();
  try {
    const { host: asked } = new URL(url);
    return !!host && (asked === host || asked.endsWith(`.${host}`));
  } catch {
    return false;
  }
}
