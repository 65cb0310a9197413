/** The vendors that sell coins. */
import { named } from '@/utils/names';

export const PurchaseProviders = named(['BANXA', 'SIMPLEX', 'MOONPAY']);
export type PurchaseProvider = keyof typeof PurchaseProviders;

export const PROVIDERS: readonly PurchaseProvider[] = Object.values(PurchaseProviders);

export const isProvider = (vendor: string): vendor is PurchaseProvider =>
  (PROVIDERS as readonly string[]).includes(vendor);

/** Where vendors redirect people whose payment failed. */
export const HOME_PAGES: Readonly<Record<string, string>> = {
  BANXA: 'https://banxa.com/',
  SIMPLEX: 'https://www.simplex.com/',
  MOONPAY: 'https://www.moonpay.com/',
};

/** The purchase service's name for a vendor. */
export const toVendorName = (vendor: string): string => vendor.toLowerCase();

/** A vendor's parameters for a coin on a network. They are passed on unchanged. */
export interface VendorTool {
  name: string;
  code?: string;
  [parameter: string]: unknown;
}

/** One for each vendor, always in the same order. */
export const fillUpVendorsTools = (tools: readonly VendorTool[]): VendorTool[] =>
  PROVIDERS.map(toVendorName).map(name => tools.find(tool => tool.name === name) ?? { name, code: '' });

/** Whether a vendor serves the user's country. */
interface IpVerdict {
  isAllowed?: boolean;
  isBuyAllowed?: boolean;
}

export function checkIsIpValid(vendor: string, verdict?: IpVerdict): boolean {
  if (!isProvider(vendor)) throw new Error('Unknown Crypto Purchase Vendor.');
  if (vendor !== PurchaseProviders.MOONPAY) return true;
  return verdict?.isAllowed !== false && verdict?.isBuyAllowed !== false;
}
