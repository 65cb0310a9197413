/*
 * Ties the swap routes to their parameters and to functions that load their screens. A payment is
 * opened with its complete order data, while an order's details are opened by id alone.
 */
import { screens } from '@/features/navigation/screens';
import type { ExchangeDomainData } from './exchangeDomainData';
import type { WantedCoin } from './useSwapCoins';

export interface SwapRoutes {
  /** `defaultToCoin` is the coin that the user wants to get, if it is already known. */
  EXCHANGE: { defaultToCoin?: WantedCoin } | undefined;
  EXCHANGE_PAYMENT: { exchangeDomainData: ExchangeDomainData };
  EXCHANGE_ORDER_LIST: undefined;
  EXCHANGE_ORDER_DETAIL: { swapId: string };
}

/**
 * Each loader imports its module when it is called and picks one named export, so loading this
 * table doesn't load the screens.
 */
export const swapScreens = screens<SwapRoutes>({
  EXCHANGE: async () => (await import('./ExchangeMain')).ExchangeMain,
  EXCHANGE_PAYMENT: async () => (await import('./ExchangeConfirmOrderScreen')).ExchangeConfirmOrderScreen,
  EXCHANGE_ORDER_LIST: async () => (await import('./orders/ExchangeOrderList')).ExchangeOrderList,
  EXCHANGE_ORDER_DETAIL: async () => (await import('./orders/ExchangeOrderDetail')).ExchangeOrderDetail,
});
