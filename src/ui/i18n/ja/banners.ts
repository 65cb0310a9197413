import type { banners as english } from '../en/banners';

export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Mカードを、新しいRoカードに取り替えられます。',
  wallet_btn_exchangeMforRo: '詳細を見る',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
};
