/**
 * Reads the scanning service's responses. They can't be trusted: names are shortened, and an invalid amount is an
 * error.
 */
import * as v from 'valibot';
import { moveDecimal } from '@/coins/units';
import { BigNumber } from '@/utils/decimal';
import { foreignText } from '@/utils/foreignText';
import { amount, maybe, type Read, recordOf } from '@/utils/schema';
import { messageOf } from '@/utils/texts';
import { BlockaidPaths } from './blockaidPaths.table';
import {
  type BlockaidAssetChange,
  type ScanOutcome,
  type SimulateTxRequest,
  type TokenRiskInfo,
  type TxRiskInfo,
  TxSimulationMethod,
  type WebsiteRiskInfo,
} from './riskInfo';

/**
 * An ERC-20 contract returns its decimals as a uint8, so no real token can have more.
 */
const MOST_DECIMALS = 255;

/**
 * The type may be any string here: an unsupported kind passes the schema and is refused only in
 * mapAssetChange. Missing or null decimals count as 0, which leaves the raw amount unscaled.
 */
const asset = v.object({
  type: v.string(),
  symbol: maybe(v.string()),
  decimals: v.nullish(v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(MOST_DECIMALS)), 0),
  address: maybe(v.string()),
  logo_url: maybe(v.string()),
});
type Asset = Read<typeof asset>;

/** In hexadecimal, even without "0x". */
const hexAmount = v.pipe(
  v.string(),
  v.regex(/^(0x)?[\da-f]{1,64}$/i),
  v.transform(text => BigInt(`0x${text.replace(/^0x/i, '')}`).toString()),
);

/** In the smallest unit: in hexadecimal with "0x", else in decimal. */
const rawAmount = v.union([v.pipe(v.string(), v.regex(/^0x/i), hexAmount), amount]);

/** In decimal. JSON numbers above 2^53 aren't exact, and could be confused with another token's ID. */
const tokenId = v.union([
  v.pipe(v.number(), v.safeInteger(), v.minValue(0), v.transform(String)),
  v.pipe(
    v.string(),
    v.regex(/^(0x[\da-f]{1,64}|\d{1,78})$/i),
    v.transform(text => BigInt(text).toString()),
  ),
]);

/** One incoming or outgoing asset. */
const movement = v.object({
  raw_value: v.nullish(rawAmount, '0'),
  /** Only for ERC-1155, in hexadecimal. For other assets it may be anything, and must not make the response fail. */
  value: v.optional(v.unknown()),
  token_id: maybe(tokenId),
});
type Movement = Read<typeof movement>;

// All entries must be readable: a missing one would be a transfer that the user isn't warned about.
const assetDiffs = v.array(
  v.object({
    asset,
    in: v.nullish(v.array(movement), []),
    out: v.nullish(v.array(movement), []),
  }),
);
export type AssetDiff = Read<typeof assetDiffs>[number];

export const verdictReply = v.object({
  validation: maybe(v.object({ classification: maybe(v.string()), result_type: maybe(v.string()) })),
});

/**
 * One unreadable entry in account_summary fails the whole reply, because it concerns the signer's
 * own assets. Under assets_diffs it costs only the address it belongs to.
 */
export const scanReply = v.object({
  ...verdictReply.entries,
  simulation: v.nullish(
    v.object({
      error: maybe(v.string()),
      error_details: maybe(v.object({ category: maybe(v.string()) })),
      account_summary: v.nullish(v.object({ assets_diffs: v.nullish(assetDiffs, []) })),
      // Of all addresses, each read by itself: anybody can have an odd asset.
      assets_diffs: v.nullish(recordOf('moved assets by address', assetDiffs), {}),
    }),
  ),
});
export type ScanReply = Read<typeof scanReply>;

export const websiteReply = v.object({ status: maybe(v.string()), is_malicious: maybe(v.boolean()) });
export const tokenReply = v.object({ result_type: maybe(v.string()) });

export interface TokenRiskRequest {
  contractAddress: string;
  chainId: number;
  dappUrl?: string;
}

/**
 * Keys are compared exactly, so another spelling counts as unknown. A new entry also makes
 * wasChecked accept a warning with that classification.
 */
const RISKS: Readonly<Record<string, TxRiskInfo>> = {
  known_malicious: { hasMaliciousAddress: true },
  gas_farming_attack: { hasMaliciousAddress: true },
  upgrade_proxy_attack: { hasMaliciousAddress: true },
  drainer_contract: { hasPhishingAttack: true },
  user_mistake: { isUserMistake: true },
  losing_trade: { isLosingTrade: true },
};

const TOKEN_RISKS: Readonly<Record<string, TokenRiskInfo>> = {
  Warning: { isWarning: true },
  Malicious: { isMalicious: true },
  Spam: { isSpam: true },
};

type Validation = Read<typeof verdictReply>['validation'];

/** Without a verdict, or with a warning that says nothing known, nobody may be told that all is well. */
const wasChecked = (validation: Validation): boolean =>
  validation?.result_type === 'Benign' ||
  Object.keys(BlockaidServiceMapper.mapTxRiskInfo(validation)).length > 0;

/**
 * The generic name stands in if the symbol is missing or empty, or if foreignText leaves nothing
 * of it.
 */
const symbolOf = ({ symbol }: Asset, name: string): string => (symbol && foreignText(symbol, 16)) || name;

/**
 * The raw values are decimal strings in the smallest unit, which can exceed what a JavaScript
 * number holds exactly, hence BigNumber. An empty list gives 0.
 */
const sum = (movements: Movement[]): BigNumber =>
  movements.reduce((total, { raw_value }) => total.plus(raw_value), new BigNumber(0));

/**
 * The methods call each other through this constant instead of "this", so they can be destructured
 * or passed as callbacks, as mapSimulateTxResponse and mapTxAssetChanges do.
 */
export const BlockaidServiceMapper = {
  mapWebsiteRiskRequest: ({ url }: { url: string }) => ({ url }),

  // Both conditions must hold. A missing field or any other status gives false, so false doesn't
  // prove that the site was examined.
  mapWebsiteRiskResponse: (
    url: string,
    { status, is_malicious }: Read<typeof websiteReply>,
  ): WebsiteRiskInfo => ({ url, isPhishing: status === 'hit' && is_malicious === true }),

  // The chain is sent as BlockaidPaths.getNetwork names it, whereas the two scan requests below
  // send the chain ID itself as a string.
  mapTokenRiskRequest: ({ contractAddress, chainId, dappUrl = '' }: TokenRiskRequest) => ({
    metadata: { domain: dappUrl },
    chain: BlockaidPaths.getNetwork(chainId),
    address: contractAddress,
  }),

  mapTokenRiskResponse: ({ result_type = '' }: Read<typeof tokenReply>): TokenRiskInfo =>
    Object.hasOwn(TOKEN_RISKS, result_type) ? { ...TOKEN_RISKS[result_type] } : {},

  mapSimulateTxRequest({ chainId, from, to, data, value, dappUrl }: SimulateTxRequest) {
    if (!from) throw new Error('mapSimulateTxRequest missing required fields for tx simulation');
    return {
      chain: String(chainId),
      options: ['validation', 'simulation'],
      metadata: { domain: dappUrl },
      account_address: from,
      data: { from, to, data, value },
    };
  },

  mapJsonRpcScanRequest({ method, chainId, from, data, dappUrl }: SimulateTxRequest) {
    if (method !== TxSimulationMethod.TypedData)
      throw new Error(`mapJsonRpcScanRequest invalid method=${method}`);
    if (!from || !data)
      throw new Error('mapJsonRpcScanRequest missing required fields for eip712 simulation');
    // eth_signTypedData_v4 takes the signer first and the typed data second; the order of the
    // parameters matters.
    return {
      chain: String(chainId),
      options: ['validation', 'simulation'],
      account_address: from,
      data: { method: 'eth_signTypedData_v4', params: [from, data] },
      metadata: { domain: dappUrl },
    };
  },

  // The risk has three states: undefined if there is no usable verdict, an empty object if nothing
  // was found, or one flag. With no classification, "Warning" gives undefined and "Benign" gives
  // {}. An unsupported asset of the signer makes the whole call throw.
  mapSimulateTxResponse({ validation, simulation }: ScanReply) {
    const { mapTxAssetChanges, mapTxAssetChangesMap, mapTxRiskInfo } = BlockaidServiceMapper;
    return {
      assetChanges: mapTxAssetChanges(simulation?.account_summary?.assets_diffs),
      assetChangesMap: mapTxAssetChangesMap(simulation?.assets_diffs),
      riskInfo: wasChecked(validation) ? mapTxRiskInfo(validation) : undefined,
      revertedError: simulation?.error,
    } satisfies ScanOutcome;
  },

  /** Many malicious requests have no classification, or one that isn't in the table. */
  mapTxRiskInfo({ classification = '', result_type }: NonNullable<Validation> = {}): TxRiskInfo {
    // A known classification outranks the result type: "losing_trade" with "Malicious" is only a
    // losing trade. The classification is foreign text, so hasOwn keeps a word like "constructor"
    // from finding an inherited property. The copy protects the shared table from changes by
    // callers.
    if (Object.hasOwn(RISKS, classification)) return { ...RISKS[classification] };
    // Any other result without a known classification gives an empty object, which wasChecked
    // tells apart from a real "Benign".
    return result_type === 'Malicious' ? { hasMaliciousAddress: true } : {};
  },

  /** Leaves out the addresses whose assets can't be read. */
  mapTxAssetChangesMap(diffs: Record<string, AssetDiff[]> = {}): Record<string, BlockaidAssetChange[]> {
    const known: Record<string, BlockaidAssetChange[]> = {};
    for (const [address, list] of Object.entries(diffs)) {
      // The try block is inside the loop so that one failure drops one address. That address loses
      // its readable assets too, since a partial list would look complete.
      try {
        // If two keys differ only in case, the later readable one replaces the earlier.
        known[address.toLowerCase()] = BlockaidServiceMapper.mapTxAssetChanges(list);
      } catch (error) {
        console.warn(`mapTxAssetChangesMap >>> ${address}: ${messageOf(error)}`);
      }
    }
    return known;
  },

  // NONERC entries must go before the mapping, because mapAssetChange throws on every type it
  // doesn't know, and that would fail the whole list.
  mapTxAssetChanges: (diffs: AssetDiff[] = []): BlockaidAssetChange[] =>
    diffs.filter(({ asset }) => asset.type !== 'NONERC').flatMap(BlockaidServiceMapper.mapAssetChange),

  // The result is a list because coins and ERC-20 tokens give one net change, while NFTs give one
  // change for each movement. The caller flattens these lists.
  mapAssetChange(diff: AssetDiff): BlockaidAssetChange[] {
    switch (diff.asset.type) {
      case 'NATIVE':
        return [BlockaidServiceMapper.mapNativeAssetChange(diff)];
      case 'ERC20':
        return [BlockaidServiceMapper.mapErc20AssetChange(diff)];
      case 'ERC721':
        return BlockaidServiceMapper.mapErc721AssetChanges(diff);
      case 'ERC1155':
        return BlockaidServiceMapper.mapErc1155AssetChanges(diff);
      default:
        throw new Error(`mapAssetChange not support type=${diff.asset.type}`);
    }
  },

  mapNativeAssetChange: (diff: AssetDiff): BlockaidAssetChange => ({
    tokenType: 'native',
    symbol: symbolOf(diff.asset, 'Coin'),
    amount: BlockaidServiceMapper.calculateAmount(diff),
    iconUrl: diff.asset.logo_url,
  }),

  mapErc20AssetChange: (diff: AssetDiff): BlockaidAssetChange => ({
    tokenType: 'erc20',
    symbol: symbolOf(diff.asset, 'Token'),
    amount: BlockaidServiceMapper.calculateAmount(diff),
    contractAddress: diff.asset.address?.toLowerCase(),
    iconUrl: diff.asset.logo_url,
  }),

  // Movements aren't netted, since each may concern another token ID: receiving 7 and sending 8
  // gives "1" and "-1". The raw value plays no part.
  mapErc721AssetChanges: ({ asset, in: received, out: sent }: AssetDiff): BlockaidAssetChange[] => [
    ...received.map(movement => BlockaidServiceMapper.mapErc721AssetChange(asset, movement, '1')),
    ...sent.map(movement => BlockaidServiceMapper.mapErc721AssetChange(asset, movement, '-1')),
  ],

  mapErc721AssetChange: (asset: Asset, movement: Movement, amount: string): BlockaidAssetChange =>
    mapNft('erc721', asset, movement, amount),

  mapErc1155AssetChanges: ({ asset, in: received, out: sent }: AssetDiff): BlockaidAssetChange[] => [
    ...received.map(movement => BlockaidServiceMapper.mapErc1155AssetChange(asset, movement, false)),
    ...sent.map(movement => BlockaidServiceMapper.mapErc1155AssetChange(asset, movement, true)),
  ],

  mapErc1155AssetChange(asset: Asset, movement: Movement, isSent: boolean): BlockaidAssetChange {
    // The count is checked only here, because the schema lets anything through. Digits without
    // "0x" are hexadecimal too: "0xa" is 10 and "10" is 16. Missing or null counts as 0, while a
    // JSON number isn't a string and throws.
    const count = v.parse(hexAmount, movement.value ?? '0');
    return mapNft('erc1155', asset, movement, isSent ? `-${count}` : count);
  },

  /** Incoming minus outgoing. */
  calculateAmount({ asset, in: received, out: sent }: AssetDiff): string {
    if (asset.type !== 'NATIVE' && asset.type !== 'ERC20')
      throw new Error(`BlockaidServiceMapper calculateAmount not supported diff.asset.type=${asset.type}`);
    // The sums are subtracted in the smallest unit and scaled only once, at the end. For example,
    // 900000000 sent and nothing received, with 6 decimals, gives "-900".
    return moveDecimal(sum(received).minus(sum(sent)), -asset.decimals);
  },
};

/**
 * Shared by both NFT kinds. The amount is a whole count that already has its sign, so the asset's
 * decimals are ignored. Without a readable token ID the change is still reported, just without
 * nftId.
 */
const mapNft = (
  tokenType: 'erc721' | 'erc1155',
  asset: Asset,
  { token_id }: Movement,
  amount: string,
): BlockaidAssetChange => ({
  tokenType,
  symbol: symbolOf(asset, 'NFT'),
  amount,
  contractAddress: asset.address?.toLowerCase(),
  nftId: token_id,
  iconUrl: asset.logo_url,
});
