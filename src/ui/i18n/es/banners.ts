/*
 * Gives Spanish its own wording and link targets for promotional offers.
 */
import type { banners as english } from '../en/banners';

/**
 * Addresses are ordinary values here, so a language can point elsewhere; the type accepts any
 * string.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Cambia tu tarjeta M por una tarjeta Ro nueva.',
  wallet_btn_exchangeMforRo: 'Ver la oferta',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'Hay una oferta para tus próximos canjes.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
