import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { UserDelegation } from '@/database/delegations/userDelegation';
import type { ProviderName } from '@/services/staking/providers';

/** Bitcoin is paid from one address. Its receipt token arrives at an Ethereum address. */
interface BitcoinAddresses {
  btcAddressEntity: AddressEntity;
  ethAddressEntity: AddressEntity;
}

export interface LombardStake extends BitcoinAddresses {
  product: `${ProviderName.Lombard}`;
}
export interface LombardUnstake extends BitcoinAddresses {
  product: `${ProviderName.Lombard}`;
  remainingLbtcBalance: string;
}
export interface GauntletStake {
  product: `${ProviderName.Gauntlet}`;
  coinType: CoinType;
  addressEntity: AddressEntity;
}
export interface GauntletUnstake {
  product: `${ProviderName.Gauntlet}`;
  coinType: CoinType;
  /** The position that is withdrawn from. */
  delegation: UserDelegation;
}

/** The partners' pages, inside the navigator for all earning products. */
export interface PartnerStakingStackRoutes {
  STAKING_MANAGEMENT_V2: { coinType: CoinType };
  STAKING_SELECT_ADDRESS: { coinType: CoinType };
  ADD_STAKING_ENTER_AMOUNT: LombardStake | GauntletStake;
  UNSTAKING_ENTER_AMOUNT: LombardUnstake | GauntletUnstake;
}
