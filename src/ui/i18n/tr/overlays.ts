/*
 * Gives short Turkish labels for wiping data, trade limits and supported networks.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The trade limits have no unit of their own, so %{amount} must bring its coin symbol along.
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'Her şeyi sil',
  exchange_overlay_title_payAddress: 'Gönderen adres',
  ex_X_con_tradeMinAmount: 'En düşük tutar: %{amount}.',
  trade_platform_support_max_count: '%{platform} en fazla %{amount} kabul eder.',
  supportedChains_title_supported: 'Şu ağlarda çalışır',
  supportedChains_title_developing: 'Yakında',
};
