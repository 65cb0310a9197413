import { Config } from '@/platform/config/config';
import { UrlUtils } from '@/utils/urlUtils';

/** Whether a page belongs to the payment service and may ask for personal data. */
export const isInformationHost = (url: string): boolean =>
  UrlUtils.isWithinHost(url, Config.getWalletConnectPayHost());
