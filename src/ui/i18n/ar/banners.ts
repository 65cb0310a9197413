/*
 * Holds the Arabic texts of the banners; link targets are entries too, so a language can lead to
 * its own page.
 */
import type { banners as english } from '../en/banners';

export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'استبدل بطاقة M التي لديك ببطاقة Ro جديدة.',
  wallet_btn_exchangeMforRo: 'مشاهدة العرض',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'هناك عرض على عمليات المبادلة القادمة.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
