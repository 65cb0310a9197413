import { Config } from '@/platform/config/config';
import { UrlUtils } from '@/utils/urlUtils';

/** Whether a page is the payment service's own, on which people say who they are. */
export const isInformationHost = (url: string): boolean =>
  UrlUtils.isWithinHost(url, Config.getWalletConnectPayHost());
