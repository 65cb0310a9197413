/*
 * Korean banner texts and the web addresses stored beside them, with a key set that must equal the
 * English one.
 */
import type { banners as english } from '../en/banners';

/**
 * Keys containing `url` or `link` hold addresses, so translating the wording must leave those
 * values untouched.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'M 카드를 새 Ro 카드로 교환하세요.',
  wallet_btn_exchangeMforRo: '혜택 보기',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: '다음 스왑에 쓸 수 있는 혜택이 있어요.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
