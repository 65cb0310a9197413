/*
 * Gives the promotions of the wallet in Simplified Chinese.
 */
import type { banners as english } from '../en/banners';

/**
 * A key left out or added beside the English ones fails to compile; the links sit among the words
 * as plain entries.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: '用你的 M 卡换一张新的 Ro 卡。',
  wallet_btn_exchangeMforRo: '查看优惠',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: '你接下来的兑换有优惠。',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
