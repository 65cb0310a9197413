/*
 * Supplies the Turkish text of promotional banners together with the addresses they lead to.
 */
import type { banners as english } from '../en/banners';

/**
 * Addresses and sentences share the type `string`, so the compiler wouldn't notice if they were
 * swapped.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'M kartınızı verin, yeni bir Ro kart alın.',
  wallet_btn_exchangeMforRo: 'Teklifi gör',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'Sonraki takaslarınız için bir teklif var.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
