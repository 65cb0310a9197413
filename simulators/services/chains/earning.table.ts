/** Addresses of well-known staking and lending contracts in the simulated world. */

export const ETHER_POOL = '0x1b5f6e0c4a7d92835e16cf08b3a4d7e925f01c63';
export const LENDING_VAULT = '0x7c3e95a1d2f84b06c91e5a37f0b8d46e2c5a9f18';

/** One on each chain, as the partner has them. */
export const PROVISIONERS: Readonly<Record<string, string>> = {
  ETH: '0x1E197f80535A282522B08Fd786B23659Df82B343',
  BASE: '0x962ca3bE5913294AD8776D30F01eaf6dABCc430a',
  ARETH: '0x40Da4a7bBD647e94Cd6E8F1a693cF344812595d3',
  OETH: '0x1A44ac661aC4ff2065Fe01fBf19D0172B2b35acD',
};
