/** What the maker offers on the wallet home. */
export const banners = {
  wallet_des_exchangeMforRo: 'Trade your M card for a new Ro card.',
  wallet_btn_exchangeMforRo: 'See the offer',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
} as const;
