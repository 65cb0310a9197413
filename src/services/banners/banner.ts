/** What the maker announces: text cards on the wallet home, pictures on the explore page. */

/** Where a tap leads, as the backend sends it. */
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

/** Where a tap came from. */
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

export interface Banner {
  id?: string;
  /** Tells it from all others. */
  name: string;
  /** The kind of card; announcements only. */
  type?: string;
  /** Date-times with their zone. */
  startTime: string;
  endTime: string;
  /** The heaviest comes first. */
  displayWeight: number;
  /** For users of the Uvo card, and for guests. */
  hwSupported?: boolean | null;
  /** For the software wallet. */
  swSupported?: boolean | null;
  /** For users of the M card. */
  isQdmCompatible?: boolean | null;
  /** For users of the Ro card. */
  isQdnCompatible?: boolean | null;
  isShow?: boolean | null;
  minAppVersion?: string | null;
  title?: string;
  content?: string;
  imageUrl?: string;
  serviceType?: string | null;
  route?: string | null;
  routeParams?: { coinType?: string; tab?: string } | null;
  url?: string | null;
}
