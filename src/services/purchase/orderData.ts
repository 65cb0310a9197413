/** The coins that can be bought, and the data of an order. */

import { coinTypeToCoinMap } from '@/coins/coins.table';
import { getMainCoin, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { Config } from '@/platform/config/config';
import { network } from '@/platform/network';
import { hasNamesake, namesOf } from '@/services/coins/namesakes';
import { getUserId } from '@/services/identity/installId';
import type { NativeWallet } from '@/services/wallets/nativeWallets';
import { getStore } from '@/state/store';
import { arabicCharacterToNumberString } from '@/utils/amounts';
import { isSameText } from '@/utils/texts';
import type { FiatName } from './fiatNames.table';
import type { FiatEntry, Offer, PurchaseCurrency, PurchaseNetwork } from './purchaseService';
import { HOME_PAGES, PurchaseProviders, toVendorName, type VendorTool } from './vendors';

/**
 * Keeps the order of `list` and drops currencies that the table lacks. Entries are copied, and any
 * icon they came with is replaced: 'EUR' gets 'eur_fiat'.
 */
export const filterFiatList = (list: readonly FiatEntry[], table: readonly FiatName[]): FiatEntry[] =>
  list
    .filter(({ symbol }) => table.some(({ fiat_code }) => fiat_code === symbol))
    .map(entry => ({ ...entry, icon: `${entry.symbol.toLowerCase()}_fiat` }));

/**
 * Reads the list as it is in the store at this moment, so a component that calls it isn't rendered
 * again when the list changes. If several currencies match one of the names, the first in the list
 * wins.
 */
export function findPurchaseCurrency(symbol: string): PurchaseCurrency | undefined {
  const names = namesOf(symbol);
  return getStore()
    .getState()
    .exchange.currenciesList.find(currency => names.some(name => isSameText(name, currency.symbol)));
}

/** The network that a bought coin is delivered on. Coins without one can't be bought. */
export function findPurchaseNetworkInfo(symbol: string, coinType: CoinType): PurchaseNetwork | undefined {
  // Vendors only know symbols.
  if (hasNamesake(symbol, coinType)) return undefined;
  // A token is delivered on the network of its main coin, so that coin's name is the one to look
  // for. It must equal the network's name exactly.
  const chain = coinTypeToCoinMap[isToken(coinType) ? getMainCoin(coinType) : coinType];
  return chain && findPurchaseCurrency(symbol)?.networks.find(({ name }) => name === chain.name);
}

export async function getClientIp(): Promise<string> {
  const address = await network.getIpAddress().catch(() => '');
  return arabicCharacterToNumberString(address) || '0.0.0.0';
}

export const isConnected = (): Promise<boolean> => network.isReachable();

export interface OrderRequest {
  params: {
    /** The recipient of the coins. */
    wallet_address: string;
    fiat_currency: string;
    digital_currency: string;
    req_currency: string;
    digital_amount: string;
    fiat_amount: string;
    return_url_on_success: string;
    return_url_on_failure: string;
    quote_id?: string;
    vendor: string;
    payment_id?: string;
    network: string;
    vendor_params: VendorTool;
  };
  user: { end_user_id: string; client_ip: string };
}

export interface OrderInput {
  payoutAddress: string;
  from: FiatEntry;
  to: Pick<NativeWallet, 'symbol' | 'coinType'>;
  /**
   * The amount of coins, passed on as text without any rounding, because an order must repeat the
   * vendor's amount exactly, including trailing zeros.
   */
  get: string;
  pay: string;
  selectedExchange: Offer;
}

/**
 * All lookups come before the first await, so an order that can't be made is refused before the
 * user ID and the IP address are asked for.
 */
export async function mapCreateOrderData({ payload }: { payload: OrderInput }): Promise<OrderRequest> {
  const { payoutAddress, from, to, get, pay, selectedExchange } = payload;
  const { vendor, quote_id, payment_id } = selectedExchange;
  // Only builds the error. The callers throw it themselves, which lets TypeScript rule out
  // undefined in the lines after them.
  const refuse = (what: string, where: string) =>
    new Error(`mapCreateOrderData >>> ${what} not found in ${where}, toUserCoin=${JSON.stringify(to)}`);

  // The order gets the symbol from the service's list, which may differ from the wallet's, since
  // `findPurchaseCurrency` also matches other names of the coin.
  const currency = findPurchaseCurrency(to.symbol)?.symbol;
  if (!currency) throw refuse('digitalCurrency', 'currenciesList');
  const place = findPurchaseNetworkInfo(to.symbol, to.coinType);
  // Offers name the vendor in upper case and networks in lower case: 'MOONPAY' has to become
  // 'moonpay' to be found.
  const tool = place?.vendor.find(({ name }) => name === toVendorName(vendor));
  // A coin without a network also ends here, because there is then no vendor list to search.
  if (!tool) throw refuse('vendorParams', 'the vendors of its network');
  if (!place?.name) throw refuse('networkName', 'the networks of its currency');

  return {
    params: {
      wallet_address: payoutAddress,
      fiat_currency: from.symbol,
      digital_currency: currency,
      req_currency: from.symbol,
      digital_amount: get,
      fiat_amount: pay,
      return_url_on_success: new URL('/api/v1/redirect_to_app', Config.getMakerWebsiteUrl()).href,
      return_url_on_failure: HOME_PAGES[vendor] ?? '',
      quote_id: vendor === PurchaseProviders.MOONPAY ? '' : quote_id,
      vendor,
      payment_id,
      network: place.name,
      vendor_params: tool,
    },
    user: { end_user_id: await getUserId(), client_ip: await getClientIp() },
  };
}
