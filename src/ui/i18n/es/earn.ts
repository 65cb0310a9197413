/*
 * Gives the Spanish text for the list of earning offers and the user's current earnings, covering
 * staking, lending and managed yield.
 */
import type { earn as english } from '../en/earn';

/**
 * earn_reward and earn_ready take just an amount, so any unit must already be in it, while
 * earn_yours takes amount and symbol apart. Withdrawal without a wait has its own key,
 * earn_anytime; with a wait of 2, earn_days reads "Retiro en 2 días".
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'Ganar',
  earn_heading_staked: 'En staking',
  earn_heading_offers: 'Ganar más',
  earn_apy_label: 'APY',
  earn_uvoOnly: 'Solo con una tarjeta Uvo o Ro',
  earn_error: 'No disponible ahora',
  earn_reward: '+ %{amount}',
  earn_ready: 'Puedes retirar %{amount}',
  earn_on: '%{provider} en %{network}',
  earn_type_staking: 'Staking',
  earn_type_lending: 'Prestar',
  earn_type_managedYield: 'Rendimiento gestionado',
  earn_yours: 'Tienes %{amount} %{symbol}',
  earn_days: 'Retiro en %{days|# día|# días}',
  earn_anytime: 'Retiro en cualquier momento',
  earn_empty_title: 'Ahora no hay ofertas',
  earn_empty_des: 'No se pueden mostrar las ofertas. Inténtalo más tarde.',
  sk_earnBalance_title: 'Ganando para ti',
  sk_earnBalance_des_totalReward: '%{amount} ganados hasta ahora',
  wallet_des_NoEarning: 'Aún no hay nada que rinda',
  earn_new: 'Nuevo',
  sk_promoCard_title_xrpStaking: 'Gana con XRP',
  sk_promoCard_des_xrpStaking:
    'Un socio paga intereses por él. Puedes pedir que te lo devuelva cuando quieras.',
  earn_balance_empty: 'Aquí aparece lo que pongas en staking, prestes o deposites.',
};
