/**
 * The official tokens of each chain, with the contracts that their issuers have published. All other tokens must be
 * added by the user. EVM contracts are in lower case.
 */
import { CoinType } from './coinType.table';

/**
 * A row that `createTokenMapFromSdk` turns into a `TokenItem`. It appends `contractAddress` to the
 * chain's prefix to get the coin type, and uses that in lower case as the key. Rows here carry no
 * signature, so their items get an empty one.
 */
export interface OfficialToken {
  /** The contract's address, or the chain's own kind of token ID. */
  contractAddress: string;
  name: string;
  /**
   * Not unique: USDT is listed on several chains, with 6 decimals on Ethereum but 18 on BNB Smart
   * Chain. Identify a token by its coin type, and don't copy `unit` from another chain's row, or
   * amounts would be wrong by a factor of 10^12 in this case.
   */
  symbol: string;
  /** The number of decimals, as text. */
  unit: string;
}

/**
 * The symbol comes before the name, and both are strings, so the compiler won't notice if they are
 * swapped. The decimals become text here and a number again in the token map: 6, "6", 6.
 */
const token = (symbol: string, name: string, unit: number, contractAddress: string): OfficialToken => ({
  contractAddress,
  name,
  symbol,
  unit: String(unit),
});

/** Stable coins of Terra Classic, named after their currency. */
const TERRA_CURRENCIES =
  'usd krw sdr eur gbp jpy cny aud cad chf hkd inr mnt sek sgd thb dkk idr php nok twd myr'.split(' ');

/**
 * For example, "usd" gives the symbol USTC, the name TerraClassicUSD and the ID "usd". The symbol
 * keeps only two letters of the currency, so a new currency must differ from the others in its
 * first two letters. Otherwise two coins would show the same symbol.
 */
const terraStableCoin = (currency: string) =>
  token(`${currency.slice(0, 2).toUpperCase()}TC`, `TerraClassic${currency.toUpperCase()}`, 6, currency);

/**
 * Each key must be a main coin in `COIN_MAP`; otherwise `createTokenMapFromSdk` throws while the
 * token map's module loads. Lookups ignore case, but `toOfficialCoinType` returns the ID as
 * written here, so keep the exact letters where a chain distinguishes case, as Solana and Tron do.
 * Of two rows on a chain that differ only in case, the later one wins. Other functions split the
 * IDs: `parseAdaTokenParts` cuts after 56 digits, which leaves "4d494e" as the asset name of MIN,
 * and `parseXrpTokenCoinType` cuts at the dot between currency and issuer.
 */
export const OFFICIAL_TOKENS: Readonly<Record<CoinType, readonly OfficialToken[]>> = {
  // The only token on the Omni layer needs no ID.
  [CoinType.BTC]: [token('USDT', 'Tether USD', 8, '')],
  [CoinType.ETH]: [
    token('USDT', 'Tether USD', 6, '0xdac17f958d2ee523a2206206994597c13d831ec7'),
    token('USDC', 'USD Coin', 6, '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48'),
    token('DAI', 'Dai Stablecoin', 18, '0x6b175474e89094c44da98b954eedeac495271d0f'),
    token('RLUSD', 'Ripple USD', 18, '0x8292bb45bf1ee4d140127049757c2e0ff06317ed'),
    token('LBTC', 'Lombard Staked BTC', 8, '0x8236a87084f8b84306f72007f36f2618a5634494'),
    token('gtLPQD', 'Gauntlet USDC vault', 18, '0x690a3c862bab58563618dbd94214272ab15a64a7'),
    token('WBTC', 'Wrapped BTC', 8, '0x2260fac5e5542a773aa44fbcfedf7c193bc2c599'),
    token('WETH', 'Wrapped Ether', 18, '0xc02aaa39b223fe8d0a0e5c4f27ead9083c756cc2'),
    token('LINK', 'ChainLink Token', 18, '0x514910771af9ca656af840dff83e8264ecf986ca'),
    token('UNI', 'Uniswap', 18, '0x1f9840a85d5af5bf1d1762f925bdaddc4201f984'),
    token('SHIB', 'SHIBA INU', 18, '0x95ad61b0a150d79219dcf64e1e6cc01f0b64c4ce'),
  ],
  [CoinType.ARETH]: [
    token('USDC', 'USD Coin', 6, '0xaf88d065e77c8cc2239327c5edb3a432268e5831'),
    token('USDT0', 'USDT0', 6, '0xfd086bc7cd5c481dcc9c85ebe478a1c0b69fcbb9'),
    token('gtLPQD', 'Gauntlet USDC vault', 18, '0x640a0e5672ac376fd852132fbf00dfa97b215c87'),
    token('ARB', 'Arbitrum', 18, '0x912ce59144191c1204e64559fe8253a0e49e6548'),
  ],
  [CoinType.OETH]: [
    token('USDC', 'USD Coin', 6, '0x0b2c639c533813f4aa9d7837caf62653d097ff85'),
    token('gtLPQD', 'Gauntlet USDC vault', 18, '0x512e21714f68df79970d0ce3baa87227f3c1ffaa'),
    token('OP', 'Optimism', 18, '0x4200000000000000000000000000000000000042'),
  ],
  [CoinType.BASE]: [
    token('USDC', 'USD Coin', 6, '0x833589fcd6edb6e08f4c7c32d4f71b54bda02913'),
    token('gtLPQD', 'Gauntlet USDC vault', 18, '0x84768849e1d720a1f5e434016d65cbf00ea7f414'),
  ],
  [CoinType.BSC]: [
    token('USDT', 'Tether USD', 18, '0x55d398326f99059ff775485246999027b3197955'),
    token('USDC', 'USD Coin', 18, '0x8ac76a51cc950d9822d68b83fe1ad97b32cd580d'),
    token('CAKE', 'PancakeSwap Token', 18, '0x0e09fabb73bd3ade0a17ecc321fd13a19e81ce82'),
  ],
  [CoinType.MATIC]: [
    token('USDT0', 'USDT0', 6, '0xc2132d05d31c914a87c6611c10748aeb04b58e8f'),
    token('USDC', 'USD Coin', 6, '0x3c499c542cef5e3811e1192ce70d8cc03d5c3359'),
  ],
  [CoinType.AVAXC]: [
    token('USDT', 'Tether USD', 6, '0x9702230a8ea53601f5cd2dc00fdbc13d4df4a8c7'),
    token('USDC', 'USD Coin', 6, '0xb97ef9ef8734c71904d8002f8b6bc66dd9c48a6e'),
  ],
  [CoinType.TRX]: [
    token('USDT', 'Tether USD', 6, 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'),
    token('JST', 'JUST', 18, 'TCFLL5dx5ZJdKnWuesXxi1VPwjLVmWZZy9'),
    token('USDJ', 'JUST Stablecoin', 18, 'TMwFHYXLJaRUPeW6421aqXL4ZEzPRFGkGT'),
    token('WBTT', 'Wrapped BitTorrent', 6, 'TKfjV9RNKJJCqPvBtK8L7Knykh7DNWvnYt'),
    token('WIN', 'WINkLink', 6, 'TLa2f6VPqDgRE67v1736s7bJ8Ray5wYjU7'),
  ],
  [CoinType.SOL]: [
    token('USDC', 'USD Coin', 6, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v'),
    token('USDT', 'Tether USD', 6, 'Es9vMFrzaCERmJfrF4H2FYD4KCoNkY11McCe8BenwNYB'),
  ],
  [CoinType.TON]: [
    token('USDT', 'Tether USD', 6, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs'),
    token('NOT', 'Notcoin', 9, 'EQAvlWFDxGF2lXm67y4yzC17wYKD9A0guwPkMs1gOsM__NOT'),
    token('DOGS', 'Dogs', 9, 'EQCvxJy4eG8hyHBFsZ7eePxrRsUQSFE_jpptRAYBmcG_DOGS'),
    token('SCALE', 'Scaleton', 9, 'EQBlqsm144Dq6SjbPI4jjZvA1hqTIP3CvHovbIfW_t-SCALE'),
  ],
  // Package, module and name.
  [CoinType.SUI]: [
    token(
      'USDC',
      'USD Coin',
      6,
      '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC',
    ),
    token(
      'DEEP',
      'DeepBook Token',
      6,
      '0xdeeb7a4662eec9f2f3def03fb937a663dddaa2e215b8078a284d026b7946c270::deep::DEEP',
    ),
    token(
      'WAL',
      'Walrus Token',
      9,
      '0x356a26eb9e012a68958082340d4c4116e7f55615cf27affcff209cf0ae544f59::wal::WAL',
    ),
  ],
  // The policy ID, followed by the asset's name.
  [CoinType.ADA]: [
    token('USDM', 'USDM', 6, 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d'),
    token('iUSD', 'Indigo iUSD', 6, 'f66d78b4a3cb3d37afa0ec36461e51ecbde00f26c8f0a68f94b6988069555344'),
    token('MIN', 'Minswap', 6, '29d222ce763455e3d7a09a665ce554f00ac89d2e99a1a83d267170c64d494e'),
    token(
      'DJED',
      'Djed',
      6,
      '8db269c3ec630e06ae29f74bc39edd1f87c819f1056206e879a1cd61446a65644d6963726f555344',
    ),
  ],
  // Tokens of the XRP Ledger have 15 significant digits.
  [CoinType.XRP]: [
    token(
      'RLUSD',
      'Ripple USD',
      15,
      '524C555344000000000000000000000000000000.rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De',
    ),
  ],
  [CoinType.LUNC]: TERRA_CURRENCIES.map(terraStableCoin),
};
