/** The products that partners run, one for each coin. */
import { CoinType } from '@/coins/coinType.table';
import { equalIgnoreCase } from '@/coins/lists';
import { ProviderName } from '@/services/staking/providers';

/**
 * One id for each row of `PRODUCTS`. Gauntlet has four of them, because each of its coin types has
 * a row of its own.
 */
export enum V2StakingScreenId {
  LombardBtc = 'LombardBtc',
  DopplerXrp = 'DopplerXrp',
  DopplerXrpRlusd = 'DopplerXrpRlusd',
  DopplerEthRlusd = 'DopplerEthRlusd',
  GauntletEthUsdc = 'GauntletEthUsdc',
  GauntletBaseUsdc = 'GauntletBaseUsdc',
  GauntletArethUsdc = 'GauntletArethUsdc',
  GauntletOethUsdc = 'GauntletOethUsdc',
}

/** Whose page asks how much to put in. */
export enum AddStakingEnterAmountProduct {
  LombardBtc = 'LombardBtc',
  Gauntlet = 'Gauntlet',
}

/** Whose page asks how much to take out. */
export enum UnstakingEnterAmountProduct {
  LombardBtc = 'LombardBtc',
  Gauntlet = 'Gauntlet',
}

export interface PartnerProduct {
  /**
   * Tells the products of one partner apart, which `partner` can't do: Doppler has three rows.
   */
  id: V2StakingScreenId;
  coinType: CoinType;
  partner: ProviderName;
}

/**
 * The lookup returns the first match, so a coin type may appear just once. A second row for it,
 * even in another letter case, would never be found.
 */
const PRODUCTS: readonly PartnerProduct[] = [
  { id: V2StakingScreenId.LombardBtc, coinType: CoinType.BTC86, partner: ProviderName.Lombard },
  { id: V2StakingScreenId.DopplerXrp, coinType: CoinType.XRP, partner: ProviderName.Doppler },
  { id: V2StakingScreenId.DopplerXrpRlusd, coinType: CoinType.XRP_RLUSD, partner: ProviderName.Doppler },
  { id: V2StakingScreenId.DopplerEthRlusd, coinType: CoinType.ETH_RLUSD, partner: ProviderName.Doppler },
  { id: V2StakingScreenId.GauntletEthUsdc, coinType: CoinType.ETH_USDC, partner: ProviderName.Gauntlet },
  { id: V2StakingScreenId.GauntletBaseUsdc, coinType: CoinType.BASE_USDC, partner: ProviderName.Gauntlet },
  { id: V2StakingScreenId.GauntletArethUsdc, coinType: CoinType.ARETH_USDC, partner: ProviderName.Gauntlet },
  { id: V2StakingScreenId.GauntletOethUsdc, coinType: CoinType.OETH_USDC, partner: ProviderName.Gauntlet },
];

/**
 * Scans the rows in order and ignores letter case. A coin without a row, such as `CoinType.ETH`,
 * gives `undefined`, which callers have to handle.
 */
export const findProduct = (coinType: CoinType): PartnerProduct | undefined =>
  PRODUCTS.find(product => equalIgnoreCase(product.coinType, coinType));

/**
 * `CoinType.XRP` gives `DopplerXrp`. For a coin without a row, the optional chaining passes
 * `undefined` on instead of throwing.
 */
export const selectV2StakingScreenIdByCoinType = (coinType: CoinType): V2StakingScreenId | undefined =>
  findProduct(coinType)?.id;
