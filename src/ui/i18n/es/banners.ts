import type { banners as english } from '../en/banners';

export const banners: Record<keyof typeof english, string> = {
  wallet_des_exchangeMforRo: 'Cambia tu tarjeta M por una tarjeta Ro nueva.',
  wallet_btn_exchangeMforRo: 'Ver la oferta',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
};
