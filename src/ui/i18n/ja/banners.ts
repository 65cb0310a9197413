/*
 * Supplies the Japanese wording of banners and, under keys of their own, the web addresses that go
 * with them.
 */
import type { banners as english } from '../en/banners';

/**
 * An address may equal the English one, since the test for untranslated text ignores values of one
 * or two words.
 */
export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Mカードを、新しいRoカードに取り替えられます。',
  wallet_btn_exchangeMforRo: '詳細を見る',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: '次の交換で使える特典があります。',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
};
