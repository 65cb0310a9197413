/*
 * Supplies Thai promotion texts, their button label and the web addresses that go with them, under
 * the keys of the English table.
 */
import type { banners as english } from '../en/banners';

export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'นำการ์ด M ของคุณมาแลกเป็นการ์ด Ro ใบใหม่',
  wallet_btn_exchangeMforRo: 'ดูข้อเสนอ',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'มีข้อเสนอสำหรับการแลกครั้งต่อไปของคุณ',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
