/** Addresses that the scanning service knows as malicious, and contracts that return what they take. */
import { ETHER_POOL, LENDING_VAULT, PROVISIONERS } from '../chains/earning.table';

export const PHISHING_HOSTS: readonly string[] = [
  'free-coins.example',
  // Where a browser shows the same site.
  'free-coins.localhost',
  'www.dexter-rewards.example',
];

/** What lies below a listed site is listed, too, but for these and what lies below them. */
export const HONEST_HOSTS: readonly string[] = ['docs.free-coins.example'];

/** In lower case. */
export const THIEVES: readonly string[] = ['0x000000000000000000000000000000000badbeef'];

/** In lower case. Coins that are paid into these can be taken back, so even large deposits are fine. */
export const SAFEKEEPERS: readonly string[] = [ETHER_POOL, LENDING_VAULT, ...Object.values(PROVISIONERS)].map(
  address => address.toLowerCase(),
);

export const BAD_TOKENS: Readonly<Record<string, 'Warning' | 'Malicious' | 'Spam'>> = {
  '0x00000000000000000000000000000000badc0111': 'Malicious',
  '0x00000000000000000000000000000000badc0222': 'Spam',
};

/** The chains whose tokens are checked. Requests name them; chain IDs are refused. */
export const TOKEN_CHAINS: readonly string[] =
  'abstract arbitrum arc avalanche base berachain blast bsc degen ethereum flare hyperevm ink kaia linea megaeth monad optimism polygon robinhood ronin scroll sei soneium tempo unichain xlayer zksync zora'.split(
    ' ',
  );
