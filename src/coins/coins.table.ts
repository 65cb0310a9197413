/** Published facts about the main coins, and their best-known block explorers. */
import { CoinType, type MainCoinType } from './coinType.table';

export interface Coin {
  /** The chain's name, which is also used for push notifications and purchases. */
  name: string;
  symbol: string;
  decimals: number;
  explorer: Explorer;
  /** The displayed name, if several coins share a chain. */
  title?: string;
  /** A common or former name, by which people look for it. `namesakes.ts` decides which tokens copy a coin’s name. */
  knownAs?: string;
  /** What exchanges call its network, often by the standard of its tokens. Only for searches. */
  tokenStandard?: string;
  isTestnet?: boolean;
}

export interface Explorer {
  url: string;
  /** The start of the URLs for a transaction, an address and a token. */
  tx: string;
  address: string;
  token?: string;
}

const coin = (
  name: string,
  symbol: string,
  decimals: number,
  explorer: Explorer,
  more?: Partial<Coin>,
): Coin => ({
  name,
  symbol,
  decimals,
  explorer,
  ...more,
});

/** The paths are relative to the explorer's URL, which ends with "/". */
const at = (url: string, tx = 'tx/', address = 'address/', token?: string): Explorer => ({
  url,
  tx: url + tx,
  address: url + address,
  ...(token !== undefined && { token: url + token }),
});

const evm = (url: string) => at(url, 'tx/', 'address/', 'token/');

const bitcoin = (title?: string) => coin('Bitcoin', 'BTC', 8, at('https://mempool.space/'), { title });

export const CoinMap = {
  [CoinType.BTC]: bitcoin(),
  [CoinType.BTC49]: bitcoin('Bitcoin SegWit'),
  [CoinType.BTC84]: bitcoin('Bitcoin Native SegWit'),
  [CoinType.BTC86]: bitcoin('Bitcoin Taproot'),
  [CoinType.LTC]: coin('Litecoin', 'LTC', 8, at('https://litecoinspace.org/')),
  [CoinType.BCH]: coin('Bitcoin Cash', 'BCH', 8, at('https://blockchair.com/bitcoin-cash/', 'transaction/')),
  [CoinType.ZEN]: coin('Horizen', 'ZEN', 8, at('https://explorer.horizen.io/')),
  [CoinType.DOGE]: coin('Dogecoin', 'DOGE', 8, at('https://blockchair.com/dogecoin/', 'transaction/')),
  [CoinType.KAS]: coin('Kaspa', 'KAS', 8, at('https://explorer.kaspa.org/', 'txs/', 'addresses/')),
  [CoinType.ZEC]: coin('Zcash', 'ZEC', 8, at('https://blockchair.com/zcash/', 'transaction/')),

  // If several coins share a symbol, the first one is used for that symbol. So Ethereum comes before the chains that
  // also use ether.
  [CoinType.ETH]: coin('Ethereum', 'ETH', 18, evm('https://etherscan.io/'), {
    tokenStandard: 'ERC20 ERC-20',
  }),
  [CoinType.ETC]: coin('Ethereum Classic', 'ETC', 18, evm('https://etc.blockscout.com/')),
  [CoinType.BSC]: coin('BNB Smart Chain', 'BNB', 18, evm('https://bscscan.com/'), {
    knownAs: 'Binance',
    tokenStandard: 'BEP20 BEP-20 BSC',
  }),
  [CoinType.MATIC]: coin('Polygon', 'POL', 18, evm('https://polygonscan.com/'), {
    knownAs: 'MATIC',
    tokenStandard: 'Polygon POS',
  }),
  [CoinType.AVAXC]: coin('Avalanche C-Chain', 'AVAX', 18, evm('https://snowtrace.io/')),
  [CoinType.ARETH]: coin('Arbitrum', 'ETH', 18, evm('https://arbiscan.io/'), {
    tokenStandard: 'Arbitrum One',
  }),
  [CoinType.ARETH_SEPOLIA]: coin('Arbitrum Sepolia', 'ETH', 18, evm('https://sepolia.arbiscan.io/'), {
    isTestnet: true,
  }),
  [CoinType.OETH]: coin('Optimism', 'ETH', 18, evm('https://optimistic.etherscan.io/'), {
    tokenStandard: 'OP Mainnet',
  }),
  [CoinType.BASE]: coin('Base', 'ETH', 18, evm('https://basescan.org/')),
  [CoinType.ZKS]: coin(
    'zkSync Era',
    'ETH',
    18,
    at('https://explorer.zksync.io/', 'tx/', 'address/', 'address/'),
  ),
  [CoinType.LINEA]: coin('Linea', 'ETH', 18, evm('https://lineascan.build/')),
  [CoinType.FLR]: coin('Flare', 'FLR', 18, evm('https://flare-explorer.flare.network/')),
  [CoinType.SGB]: coin('Songbird', 'SGB', 18, evm('https://songbird-explorer.flare.network/')),
  [CoinType.TT]: coin('ThunderCore', 'TT', 18, evm('https://explorer-mainnet.thundercore.com/')),

  [CoinType.BNB]: coin('BNB Beacon Chain', 'BNB', 8, at('https://explorer.bnbchain.org/')),
  [CoinType.ADA]: coin(
    'Cardano',
    'ADA',
    6,
    at('https://cardanoscan.io/', 'transaction/', 'address/', 'token/'),
  ),
  [CoinType.SOL]: coin('Solana', 'SOL', 9, at('https://solscan.io/', 'tx/', 'account/', 'token/')),
  [CoinType.TRX]: coin(
    'TRON',
    'TRX',
    6,
    at('https://tronscan.org/#/', 'transaction/', 'address/', 'token20/'),
    { tokenStandard: 'TRC20 TRC-20' },
  ),
  [CoinType.XRP]: coin(
    'XRP Ledger',
    'XRP',
    6,
    at('https://livenet.xrpl.org/', 'transactions/', 'accounts/', 'token/'),
    { knownAs: 'Ripple' },
  ),
  [CoinType.XLM]: coin('Stellar', 'XLM', 7, at('https://stellar.expert/explorer/public/', 'tx/', 'account/')),
  [CoinType.KAU]: coin(
    'Kinesis Gold',
    'KAU',
    7,
    at('https://kau-mainnet.kinesisgroup.io/', 'transactions/', 'accounts/'),
  ),
  [CoinType.KAG]: coin(
    'Kinesis Silver',
    'KAG',
    7,
    at('https://kag-mainnet.kinesisgroup.io/', 'transactions/', 'accounts/'),
  ),
  [CoinType.DOT]: coin(
    'Polkadot',
    'DOT',
    10,
    at('https://assethub-polkadot.subscan.io/', 'extrinsic/', 'account/'),
  ),
  [CoinType.KSM]: coin(
    'Kusama',
    'KSM',
    12,
    at('https://assethub-kusama.subscan.io/', 'extrinsic/', 'account/'),
  ),
  [CoinType.XTZ]: coin('Tezos', 'XTZ', 6, at('https://tzkt.io/', '', '', '')),
  [CoinType.TON]: coin('TON', 'TON', 9, at('https://tonscan.org/', 'tx/', 'address/', 'jetton/'), {
    knownAs: 'Toncoin',
  }),
  [CoinType.SUI]: coin('Sui', 'SUI', 9, at('https://suiscan.xyz/mainnet/', 'tx/', 'account/', 'coin/')),
  [CoinType.APTOS]: coin('Aptos', 'APT', 8, at('https://explorer.aptoslabs.com/', 'txn/', 'account/')),
  [CoinType.ATOM]: coin('Cosmos Hub', 'ATOM', 6, at('https://www.mintscan.io/cosmos/')),
  [CoinType.CROORG]: coin('Crypto.org', 'CRO', 8, at('https://www.mintscan.io/crypto-org/')),
  [CoinType.LUNA]: coin('Terra', 'LUNA', 6, at('https://finder.terra.money/mainnet/')),
  [CoinType.LUNC]: coin('Terra Classic', 'LUNC', 6, at('https://finder.terraclassic.community/mainnet/')),
  [CoinType.ICX]: coin('ICON', 'ICX', 18, at('https://tracker.icon.community/', 'transaction/')),
} satisfies Record<MainCoinType, Coin>;

/** The main coins by coin type. Undefined for all other coin types. */
export const coinTypeToCoinMap: Readonly<Record<CoinType, Coin>> = CoinMap;
