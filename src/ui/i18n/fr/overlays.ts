/*
 * French texts for a few overlays: erasing everything, choosing the paying address, trading limits
 * and supported networks.
 */
import type { overlays as english } from '../en/overlays';

/**
 * The limit texts contain no unit, so %{amount} must arrive with its symbol: "0.1 ETH" gives "Le
 * montant minimum est de 0.1 ETH."
 */
export const overlays: Record<keyof typeof english, string> = {
  btn_reset: 'Tout effacer',
  exchange_overlay_title_payAddress: 'Payer depuis',
  ex_X_con_tradeMinAmount: 'Le montant minimum est de %{amount}.',
  trade_platform_support_max_count: '%{platform} accepte au plus %{amount}.',
  supportedChains_title_supported: 'Fonctionne sur',
  supportedChains_title_developing: 'Bientôt disponible',
};
