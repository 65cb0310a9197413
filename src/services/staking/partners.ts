/** The partners' staking products. Their screens are in `features/partnerStaking/partnerScreens.ts`. */
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { DOPPLER_COIN_TYPES, getDopplerApiClient } from '@/services/doppler/dopplerClient';
import { DelegationDopplerDataSource, StakeDopplerDataSource } from '@/services/doppler/dopplerSources';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { DelegationLombardDataSource, StakeLombardDataSource } from '@/services/lombard/lombardSources';
import type { DelegationDataSource, StakeDataSource } from './dataSources';
import { ProviderName } from './providers';

/** The kinds of products. */
export enum EarnProductType {
  Staking = 'Staking',
  Lending = 'Lending',
  /** A manager chooses each day where the coins earn most. */
  ManagedYield = 'ManagedYield',
}

export interface StakingPartner {
  coinTypes: readonly CoinType[];
  productType: EarnProductType;
  /** The token that the partner issues for staked coins, if any. */
  certCoinType?: CoinType;
  /** The partner's own API. Without it, offers and positions come from the backend. */
  makeSources?: () => { offers: StakeDataSource; positions: DelegationDataSource };
}

export const STAKING_PARTNERS: Readonly<Record<ProviderName, StakingPartner>> = {
  [ProviderName.Lombard]: {
    coinTypes: [CoinType.BTC86],
    productType: EarnProductType.Staking,
    certCoinType: CoinType.ETH_LBTC,
    makeSources: () => ({
      offers: new StakeLombardDataSource(getLombardClient()),
      positions: new DelegationLombardDataSource(getLombardClient()),
    }),
  },
  [ProviderName.Doppler]: {
    coinTypes: DOPPLER_COIN_TYPES,
    productType: EarnProductType.ManagedYield,
    makeSources: () => ({
      offers: new StakeDopplerDataSource(getDopplerApiClient()),
      positions: new DelegationDopplerDataSource(getDopplerApiClient()),
    }),
  },
  [ProviderName.Gauntlet]: {
    coinTypes: [CoinType.ETH_USDC, CoinType.BASE_USDC, CoinType.ARETH_USDC, CoinType.OETH_USDC],
    productType: EarnProductType.ManagedYield,
  },
};

export interface PartnerProduct {
  partner: ProviderName;
  coinType: CoinType;
}

const PRODUCTS: readonly PartnerProduct[] = Object.values(ProviderName).flatMap(partner =>
  STAKING_PARTNERS[partner].coinTypes.map(coinType => ({ partner, coinType })),
);

/** A coin has at most one partner. Links may write the coin type in upper or lower case. */
export const findPartnerProduct = (coinType: CoinType): PartnerProduct | undefined =>
  PRODUCTS.find(product => equalIgnoreCase(product.coinType, coinType));
