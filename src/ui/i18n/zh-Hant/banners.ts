/*
 * Supplies the Traditional Chinese banner texts and the addresses they lead to.
 */
import type { banners as english } from '../en/banners';

/**
 * Values whose keys end in link or url are addresses, not words to translate.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: '用你的 M 卡換購新的 Ro 卡。',
  wallet_btn_exchangeMforRo: '查看優惠',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: '你接下來的兌換有優惠。',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
