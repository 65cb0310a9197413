/** What the maker offers on the wallet home. */
export const banners = {
  wallet_des_exchangeMforRo: 'Trade in your M card for a new Ro card.',
  wallet_btn_exchangeMforRo: 'See the offer',
  wallet_btn_exchangeMforRo_link: 'https://quendalion.example/m-for-ro',
  wallet_des_swapPromo: 'There’s an offer for your next swaps.',
  wallet_url_swapPromo: 'https://quendalion.example/swap-offer',
  mm_loyalty_program_url: 'https://quendalion.example/loyalty',
} as const;
