/*
 * Gives the French labels for yield offers and for what the user already earns, covering staking,
 * lending and managed yield, along with the empty and unavailable states.
 */
import type { earn as english } from '../en/earn';

/**
 * `%{amount}` has two shapes. `earn_yours` adds `%{symbol}` itself, so 12 and ADA give "À vous :
 * 12 ADA", whereas `earn_reward`, `earn_ready` and the total reward show the amount alone and need
 * any unit already inside it.
 */
export const earn: Record<keyof typeof english, string> = {
  earn_title: 'Rendement',
  earn_heading_staked: 'En staking',
  earn_heading_offers: 'Gagner plus',
  earn_apy_label: 'APY',
  earn_uvoOnly: 'Avec une carte Uvo ou Ro seulement',
  earn_error: 'Indisponible pour le moment',
  earn_reward: '+ %{amount}',
  earn_ready: '%{amount} à récupérer',
  earn_on: '%{provider} sur %{network}',
  earn_type_staking: 'Staking',
  earn_type_lending: 'Prêter',
  earn_type_managedYield: 'Rendement géré',
  earn_yours: 'À vous : %{amount} %{symbol}',
  earn_days: 'Retrait en %{days|# jour|# jours}',
  earn_anytime: 'Retrait à tout moment',
  earn_empty_title: 'Aucune offre pour le moment',
  earn_empty_des: 'Les offres ne peuvent pas être affichées. Réessayez plus tard.',
  sk_earnBalance_title: 'Ce qui vous rapporte',
  sk_earnBalance_des_totalReward: '%{amount} gagnés jusqu’ici',
  wallet_des_NoEarning: 'Rien ne rapporte encore',
  earn_new: 'Nouveau',
  sk_promoCard_title_xrpStaking: 'Gagnez des intérêts avec XRP',
  sk_promoCard_des_xrpStaking:
    'Un partenaire verse des intérêts. Vous pouvez demander à récupérer vos XRP à tout moment.',
  earn_balance_empty: 'Ce que vous stakez, prêtez ou déposez s’affiche ici.',
};
