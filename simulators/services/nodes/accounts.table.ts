/**
 * The initial balances of the simulated world, in coin units: mainly those of the wallet with the published phrase
 * "abandon … about". Each has the backend's symbol of the chain, the token's ID and the address. All other addresses
 * are empty.
 */
import { EXCHANGES } from '../chains/exchanges.table';
import { SOLO } from '../coin/assets';

/**
 * One row is one balance of one asset, so an address with a coin and two tokens takes three rows.
 */
export interface Holding {
  chain: string;
  /**
   * Missing for the chain's own coin. Otherwise it has the form that the chain uses, such as a
   * contract's address on Ethereum or a path with "::" on Sui.
   */
  tokenId?: string;
  address: string;
  /**
   * A decimal text in whole coins, not in the smallest unit: "0.0031" BTC are 310,000 satoshi. As
   * text it suffers no rounding.
   */
  amount: string;
}

/**
 * Turns a map from address to amount into rows for one asset: the two ETH amounts below become two
 * rows without a token ID. An address can stand only once in a map, so its next asset needs
 * another call.
 */
const hold = (chain: string, amounts: Record<string, string>, tokenId?: string): Holding[] =>
  Object.entries(amounts).map(([address, amount]) => ({ chain, tokenId, address, amount }));

/**
 * The same account serves several EVM chains below, since their addresses have the same form; FLR
 * and ETC have addresses of their own.
 */
const ETHEREUM_1 = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const ETHEREUM_2 = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';
/**
 * This ID and the next one hold for Ethereum only. Token rows of other chains carry the ID from
 * their own chain.
 */
const USDT = '0xdac17f958d2ee523a2206206994597c13d831ec7';
const USDC = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';

/**
 * Holds both XRP and RLUSD below, so it can pay out either.
 */
export const XRP_VAULT = 'rEPQxsSVER2r4HeVR4APrVCB45K68rqgp2';
/**
 * The currency code in hex, a dot and the issuer's address. On the XRP Ledger a token is
 * identified by both together, as different issuers may use the same code.
 */
export const RLUSD = '524C555344000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';

/**
 * Used for the coin and for the token, so both rows stay on one address.
 */
const CARDANO =
  'addr1qy8ac7qqy0vtulyl7wntmsxc6wex80gvcyjy33qffrhm7sh927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mq4afdhv';

const SUI = '0x5e93a736d04fbb25737aa40bee40171ef79f65fae833749e3c089fe7cc2161f1';

const TON = 'UQAzWZa6nM5mJev91wGc7VCSfBoIsYRqKJpV78N8Add9-RKY';

/**
 * The type stops rows from being added or removed through this name, but the fields of a row
 * remain writable.
 */
export const HOLDINGS: readonly Holding[] = [
  ...hold('BTC', {
    bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr: '0.21873052',
    bc1p4qhjn9zdvkux4e44uhx8tc55attvtyu358kutcqkudyccelu0was9fqzwh: '0.0154',
    '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf': '0.0205',
    bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu: '0.0031',
  }),
  ...hold('LTC', { M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM: '12.5' }),
  ...hold('DOGE', { DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC: '1840.25' }),
  ...hold('BCH', { 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6': '1.204' }),
  ...hold('KAS', { 'kaspa:qqd6e65yefepe9wk0m9vuxdufxd80sphy67gwwd0vdaumzdt4tc9s3qt0lqeh': '5210' }),
  ...hold('ZEC', { t1XVXWCvpMgBvUaed4XDqWtgQgJSu1Ghz7F: '18.06' }),
  ...hold('ETH', { [ETHEREUM_1]: '3.482', [ETHEREUM_2]: '0.75' }),
  ...hold('ETH', { [ETHEREUM_1]: '1250.5', [ETHEREUM_2]: '40' }, USDT),
  ...hold('ETH', { [ETHEREUM_1]: '820.12' }, USDC),
  ...hold('BSC', { [ETHEREUM_1]: '1.35' }),
  ...hold('MATIC', { [ETHEREUM_1]: '640' }),
  ...hold('ARETH', { [ETHEREUM_1]: '0.412' }),
  ...hold('OETH', { [ETHEREUM_1]: '0.09' }),
  ...hold('BASE', { [ETHEREUM_1]: '0.155' }),
  ...hold('AVAXC', { [ETHEREUM_1]: '18.4' }),
  ...hold('FLR', { '0x6Da2999Bac8dC451a6CB317E541907897182da91': '4300' }),
  ...hold('ETC', { '0xFA22515E43658ce56A7682B801e9B5456f511420': '6.2' }),
  ...hold('TRX', { TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH: '2480.5' }),
  ...hold('TRX', { TUEZSdKsoDHQMeZwihtdoBiN46zxhGWYdH: '305' }, 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'),
  ...hold('XRP', { rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3: '1502.75', r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17: '25' }),
  ...hold('XRP', { rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3: '75' }, RLUSD),
  // Other people's money.
  ...hold('XRP', { [EXCHANGES.XRP]: '1000000' }),
  // Who takes a token holds it.
  ...hold('XRP', { [EXCHANGES.XRP]: '1000000' }, RLUSD),
  ...hold('XRP', { [EXCHANGES.XRP]: '1000000' }, SOLO),
  ...hold('XLM', { [EXCHANGES.XLM]: '1000000' }),
  ...hold('XRP', { [XRP_VAULT]: '1000000' }),
  ...hold('XRP', { [XRP_VAULT]: '1000000' }, RLUSD),
  ...hold('ADA', { [CARDANO]: '1860.5' }),
  ...hold(
    'ADA',
    { [CARDANO]: '240' },
    'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d',
  ),
  ...hold('SOL', { HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk: '21.6' }),
  // Tokens lie in accounts of their own.
  ...hold(
    'SOL',
    { '5N3f1tj9v1vc5TUZ8S7mCAnVmjVKrfnzXWhxLaxyZAgt': '410.5' },
    'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v',
  ),
  ...hold('SUI', { [SUI]: '185.4' }),
  ...hold(
    'SUI',
    { [SUI]: '96.5' },
    '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC',
  ),
  ...hold('APTOS', { '0xeb663b681209e7087d681c5d3eed12aaa8e1915e7c87794542c3f96e94b3d3bf': '62.5' }),
  ...hold('TON', { [TON]: '84.5' }),
  ...hold('TON', { [TON]: '160.25' }, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs'),
  ...hold('XTZ', { tz1VQA4RP4fLjEEMW2FR4pE9kAg5abb5h5GL: '310.4' }),
  ...hold('XLM', { GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX: '940' }),
  ...hold('ATOM', { cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4: '64.2' }),
];
