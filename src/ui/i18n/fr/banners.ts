/*
 * Holds the French banner texts and the addresses that belong to them, under the same keys as the
 * English table.
 */
import type { banners as english } from '../en/banners';

/**
 * A key missing here, or one unknown to English, stops compilation. Values ending up as addresses
 * must stay bare addresses, not prose.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Échangez votre carte M contre une nouvelle carte Ro.',
  wallet_btn_exchangeMforRo: 'Voir l’offre',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'Une offre vous attend pour vos prochains échanges.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
