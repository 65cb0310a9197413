/*
 * Provides Spanish texts for a few overlays: erasing everything, exchange amount limits, and which
 * chains are supported now or soon.
 */
import type { overlays as english } from '../en/overlays';

export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'Borrar todo',
  exchange_overlay_title_payAddress: 'Pagar desde',
  ex_X_con_tradeMinAmount: 'La cantidad mínima es %{amount}.',
  trade_platform_support_max_count: '%{platform} acepta como máximo %{amount}.',
  supportedChains_title_supported: 'Funciona en',
  supportedChains_title_developing: 'Próximamente',
};
