/** What a tap opens, as the backend sends it. */
export enum BannerServiceType {
  CampaignWebsite = 'campaign_website',
  CryptoExchange = 'cryptoexchange',
  Staking = 'staking',
  StableCoinStaking = 'stable_coin_staking',
  AddCoinToken = 'add_coin_token',
  PerpetualContract = 'perpetual_contract',
  Bridge = 'bridge',
  None = 'none',
}

/** Where the tapped banner was. */
export enum BannerType {
  EXPLOR_BANNER,
  WALLET_ANNOUNCEMENT,
}

/** The kinds of announcement card. */
export enum WalletBannerType {
  NEW_CHAIN = 'NEW_CHAIN',
  NEW_FEATURE = 'NEW_FEATURE',
  EVENT = 'EVENT',
}
