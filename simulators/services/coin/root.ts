/** The resolvers of the coin backend. */
import { GraphQLError } from 'graphql';
import { COIN_TYPE_VS_API_COIN_SYMBOL_MAP, TokenInfoNetworkVsCoinType } from '@/coins/backendSymbols.table';
import { EVM_CHAIN_MAP } from '@/coins/evmChains.table';
import type { Material } from '../chains/chain';
import { findCollectible, getCollectibles } from '../nodes/collectibles';
import { getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';
import { picture } from '../picture';
import { getBalance, getNftTransactions, getTransactions } from './accounts';
import { getAnnouncements, getBanners } from './announcements';
import { type Asset, ETHEREUM, findAsset } from './assets';
import { FIAT_RATES, marketOf } from './market';
import { getTxParams } from './parameters';
import { type FileInput, takeParcels } from './parcels';
import { figuresOf, getPopularCoins } from './popular';
import { getStakes, getStakingOffer } from './staking';
import { getTransactionDetail } from './transactionDetail';

/**
 * Without a token ID, or with null, it means the chain's own coin.
 */
interface AssetInput {
  cryptoCurrency: string;
  tokenId?: string | null;
  addresses?: string[];
  pagination?: { from?: number; to?: number };
}

/** Removed from the backend: requests for it are refused. */
const RETIRED = 'BNB';

/**
 * The message names the token if there is one, while the extension carries the chain's symbol in
 * either case.
 */
const refuse = ({ cryptoCurrency, tokenId }: AssetInput) =>
  new GraphQLError(`Unsupported coin/token: ${tokenId || cryptoCurrency}`, {
    extensions: { symbol: cryptoCurrency },
  });

/**
 * Throws instead of returning undefined, so callers can use the asset without a check. Wallets,
 * staking offers and sending all pass through here, and therefore all refuse the retired symbol.
 */
function requireAsset(input: AssetInput): Asset {
  const asset = input.cryptoCurrency === RETIRED ? undefined : findAsset(input.cryptoCurrency, input.tokenId);
  if (!asset) throw refuse(input);
  return asset;
}

/**
 * Only the asset and its market are settled at once. An unsupported asset thus throws right here,
 * where attempt catches it.
 */
function getWallet(input: AssetInput) {
  const asset = requireAsset(input);
  // For a token this is the coin of its chain; for a coin it is the same asset again.
  const mainAsset = findAsset(asset.chain) ?? asset;
  // Coins of test networks have no price, so their market data stays undefined.
  const market = asset.isTestnet ? undefined : marketOf(asset.symbol);
  return {
    cryptoCurrency: input.cryptoCurrency,
    tokenId: input.tokenId,
    infoList: (input.addresses ?? []).map(address => ({
      address,
      // These are functions for GraphQL to call, so a query that wants just the balance doesn't
      // load transactions or stakes. If one fails, it does so as a field of its own, after attempt
      // has returned.
      balance: () => getBalance(asset, address),
      txs: () => getTransactions(asset, mainAsset, address, input.pagination),
      nftTxs: () => getNftTransactions(asset, address, input.pagination),
      // Collectibles belong to the entry for Ethereum's own coin; tokens and other chains get an
      // empty list.
      nfts: async () =>
        asset.chain === ETHEREUM && !asset.tokenId
          ? getCollectibles(await getEvmNode(ETHEREUM), address)
          : [],
      staking: () => getStakes(asset, address),
    })),
    marketData: market,
    priceChangeIn24Hours: market?.priceChangeIn24Hours,
    assetTags: [],
  };
}

/** An entry that fails leaves the others as they are. */
const attempt = <T>(make: () => T): T | GraphQLError => {
  // The error is returned, not thrown: GraphQL takes an Error within a list as the failure of that
  // entry. Only what is thrown synchronously is caught; a rejected promise would pass through.
  try {
    return make();
  } catch (error) {
    return error instanceof GraphQLError ? error : new GraphQLError(String(error));
  }
};

/**
 * An unknown chain or token is no error here: the answer then has the IDs and the time, but no
 * price.
 */
function getEvmMarket({ chainId, tokenId }: { chainId: number; tokenId?: string }) {
  const coinType = EVM_CHAIN_MAP[chainId]?.coinType;
  const symbols: Readonly<Record<string, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;
  const asset = coinType && findAsset(symbols[coinType] ?? '', tokenId);
  const market = asset && !asset.isTestnet ? marketOf(asset.symbol) : undefined;
  return { chainId, tokenId, lastUpdatedAt: new Date().toISOString(), ...market };
}

async function getTokenInfo({ arg }: { arg: { network: string; contractAddress: string } }) {
  const networks: Readonly<Record<string, string>> = TokenInfoNetworkVsCoinType;
  const symbols: Readonly<Record<string, string>> = COIN_TYPE_VS_API_COIN_SYMBOL_MAP;
  // Two steps: the network's name leads to a coin type, and that to the backend's symbol.
  const chain = symbols[networks[arg.network] ?? ''] ?? '';
  const asset = findAsset(chain, arg.contractAddress);
  if (asset) return { tokenName: asset.name, symbol: asset.symbol, decimals: asset.decimals, base64Icon: '' };
  // Known tokens were answered above. The node is asked only for chains with a chain ID, as other
  // chains have no such contracts.
  const deployed = findAsset(chain)?.chainId && (await readToken(chain, arg.contractAddress));
  if (!deployed) throw new GraphQLError(`Token not found: ${arg.contractAddress}`);
  return deployed;
}

/** Reads a token that was deployed to the node during this run. */
async function readToken(chain: string, contract: string) {
  const node = await getEvmNode(chain);
  // The selectors of name, symbol and decimals in ERC-20. Their order must match the names on the
  // left.
  const [name, symbol, decimals] = await Promise.all(
    ['0x06fdde03', '0x95d89b41', '0x313ce567'].map(selector => node.read(contract, selector)),
  );
  // An empty answer, "0x", means that the contract has no decimals; Number would turn it into NaN.
  // The caller reports undefined as a token not found.
  if (!name || !symbol || !decimals || decimals === '0x') return undefined;
  return { tokenName: readText(name), symbol: readText(symbol), decimals: Number(decimals), base64Icon: '' };
}

/** Decodes a contract's response that consists of one string: offset, length, bytes. */
function readText(answer: string): string {
  // Two characters go for the 0x. Bytes 0 to 31 hold the offset and 32 to 63 the length, of which
  // the last four, from 60, are enough. For "RARE" the length is 4, so the text is bytes 64 to 67.
  const bytes = Buffer.from(answer.slice(2), 'hex');
  return bytes.subarray(64, 64 + bytes.readUInt32BE(60)).toString('utf8');
}

/**
 * EVM chains take the raw transaction at their node, which returns the hash. For other chains, the
 * ledger needs the sender's address as well.
 */
async function sendTx({ rawTx }: { rawTx: { coin: string; address: string; hex: string } }) {
  const { coin, address, hex } = rawTx;
  const asset = requireAsset({ cryptoCurrency: coin });
  if (asset.chainId === undefined) return { txid: await getLedger(coin).send(address, hex) };
  const node = await getEvmNode(coin);
  // The node expects the prefix, which callers may leave out.
  return { txid: await node.call<string>('eth_sendRawTransaction', hex.startsWith('0x') ? hex : `0x${hex}`) };
}

/**
 * GraphQL looks up each queried field here by name and passes its arguments as one object. A
 * property's name must therefore match the schema's field exactly.
 */
export const coinRoot = {
  getWallets: ({ assetList = [] }: { assetList?: AssetInput[] }) =>
    assetList.map(input => attempt(() => getWallet(input))),
  getTxParams: ({ material }: { material: Material }) => getTxParams(material),
  getTransactionDetail,
  getFiatExchangeRate: ({ base }: { base: string }) => ({
    base,
    rates: Object.entries(FIAT_RATES).map(([fiatCurrency, rate]) => ({ fiatCurrency, rate })),
  }),
  getTokenInfo,
  getEVMMarketData: ({ input }: { input: { chainId: number; tokenId?: string }[] }) =>
    input.map(getEvmMarket),
  ondoMarketData: ({ assets }: { assets: AssetInput[] }) => assets,
  coinMarket: ({ assets }: { assets: AssetInput[] }) =>
    assets.map(input => ({
      ...input,
      ...figuresOf(findAsset(input.cryptoCurrency, input.tokenId)?.symbol ?? ''),
    })),
  popularCoins: getPopularCoins,
  getAnnouncements,
  getBanners,
  // A piece that isn't found is null, not an error.
  getNftDetail({ contractAddress, tokenId }: { contractAddress: string; tokenId: string }) {
    const piece = findCollectible(contractAddress, tokenId);
    return piece
      ? {
          tokenType: piece.tokenType,
          totalSupply: piece.quantity,
          description: piece.name,
          imageUrl: picture(piece.name, '#3b4cca'),
        }
      : null;
  },
  // The callback is async, so a refusal by requireAsset rejects the promise of that entry and
  // doesn't stop the loop.
  getStakingInfo: ({ assetList = [] }: { assetList?: AssetInput[] }) =>
    assetList.map(async input => ({ ...input, ...(await getStakingOffer(requireAsset(input))) })),
  checkSanctionedAddresses: ({ inputs }: { inputs: { address: string }[] }) =>
    inputs.map(({ address }) => ({ address, isSanctioned: false })),
  sendTx,
  uploadLogFiles: ({ fileInput }: { fileInput: FileInput }) => takeParcels(fileInput),
};
