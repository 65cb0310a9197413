/*
 * Supplies the Russian banner texts together with the web addresses that belong to them.
 */
import type { banners as english } from '../en/banners';

/**
 * Addresses share the string type with the wording, so nothing stops one being translated by
 * mistake.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Обменяйте карту M на новую карту Ro.',
  wallet_btn_exchangeMforRo: 'О предложении',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'Для ваших следующих обменов есть предложение.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
