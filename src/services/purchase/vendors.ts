/** Who sells coins for money, and what is known of each. */
import { named } from '@/utils/names';

export const PurchaseProviders = named(['BANXA', 'SIMPLEX', 'MOONPAY']);
export type PurchaseProvider = keyof typeof PurchaseProviders;

export const PROVIDERS: readonly PurchaseProvider[] = Object.values(PurchaseProviders);

export const isProvider = (vendor: string): vendor is PurchaseProvider =>
  (PROVIDERS as readonly string[]).includes(vendor);

/** Where a vendor leaves people whose payment came to nothing. */
export const HOME_PAGES: Readonly<Record<string, string>> = {
  BANXA: 'https://banxa.com/',
  SIMPLEX: 'https://www.simplex.com/',
  MOONPAY: 'https://www.moonpay.com/',
};

/** What the purchase service calls a vendor in its lists. */
export const toVendorName = (vendor: string): string => vendor.toLowerCase();

/** A vendor's own parameters for a coin on a network. They are handed on whole. */
export interface VendorTool {
  name: string;
  code?: string;
  [parameter: string]: unknown;
}

/** One for each vendor, always in the same order. */
export const fillUpVendorsTools = (tools: readonly VendorTool[]): VendorTool[] =>
  PROVIDERS.map(toVendorName).map(name => tools.find(tool => tool.name === name) ?? { name, code: '' });

/** Whether a vendor serves people where this phone is. */
export interface IpVerdict {
  isAllowed?: boolean;
  isBuyAllowed?: boolean;
}

export function checkIsIpValid(vendor: string, verdict?: IpVerdict): boolean {
  if (!isProvider(vendor)) throw new Error('Unknown Crypto Purchase Vendor.');
  if (vendor !== PurchaseProviders.MOONPAY) return true;
  return verdict?.isAllowed !== false && verdict?.isBuyAllowed !== false;
}
