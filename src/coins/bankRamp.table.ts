/** The bank ramp provider's names for chains, currencies and states. */
import { CoinType } from './coinType.table';

export enum BridgeRailChain {
  BITCOIN = 'bitcoin',
}

/**
 * Chains without an entry can't be used for bank transfers. Stellar has none, because its dollar coin can't be sent
 * from this application and would be shown as the chain's own coin.
 */
export const BRIDGE_CHAIN_VS_COIN_TYPE_MAP: Readonly<Record<string, CoinType>> = {
  [BridgeRailChain.BITCOIN]: CoinType.BTC,
  ethereum: CoinType.ETH,
  arbitrum: CoinType.ARETH,
  avalanche_c_chain: CoinType.AVAXC,
  base: CoinType.BASE,
  optimism: CoinType.OETH,
  polygon: CoinType.MATIC,
  solana: CoinType.SOL,
  tron: CoinType.TRX,
};

export enum BridgeFiatCurrency {
  USD = 'USD',
  EUR = 'EUR',
  MXN = 'MXN',
  SGD = 'SGD',
  HK = 'HK',
  TWD = 'TWD',
  UNKNOWN = 'UNKNOWN',
}

/** ISO 3166-1 alpha-3. */
export enum SpecialCountryCode {
  USA = 'USA',
  TWN = 'TWN',
}

export enum EndorsementName {
  BASE = 'base',
  SEPA = 'sepa',
  SPEI = 'spei',
}

export enum LiquidationAddressActivityState {
  FUNDS_RECEIVED = 'funds_received',
  IN_REVIEW = 'in_review',
  PAYMENT_SUBMITTED = 'payment_submitted',
  PAYMENT_PROCESSED = 'payment_processed',
  CANCELED = 'canceled',
  ERROR = 'error',
  UNDELIVERABLE = 'undeliverable',
  RETURNED = 'returned',
  REFUND_IN_FLIGHT = 'refund_in_flight',
  REFUND_FAILED = 'refund_failed',
  REFUND = 'refunded',
}

/** Of a liquidation address. */
export enum State {
  ACTIVE = 'active',
  INACTIVE = 'inactive',
}
