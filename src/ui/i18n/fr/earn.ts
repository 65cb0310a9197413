import type { earn as english } from '../en/earn';

export const earn: Record<keyof typeof english, string> = {
  earn_title: 'Rendement',
  earn_heading_staked: 'En staking',
  earn_heading_offers: 'Gagner plus',
  earn_apy_label: 'par an',
  earn_uvoOnly: 'Avec une carte Uvo ou Ro seulement',
  earn_error: 'Indisponible pour le moment',
  earn_reward: '+ %{amount}',
  earn_on: '%{provider} sur %{network}',
  earn_type_staking: 'Staking',
  earn_type_lending: 'Prêter',
  earn_type_managedYield: 'Rendement géré',
  earn_yours: 'À vous : %{amount} %{symbol}',
  earn_day: 'Retour sous un jour',
  earn_days: 'Retour sous %{days|# jour|# jours}',
  earn_anytime: 'Retour à tout moment',
  earn_empty_title: 'Rien à gagner pour le moment',
  earn_empty_des: 'Les offres ne peuvent pas être affichées. Réessayez plus tard.',
};
