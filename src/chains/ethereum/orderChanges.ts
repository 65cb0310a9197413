/** Orders as the confirmation lists them: what leaves, and what comes for it. */
import { getTokenType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { shortenAddress } from '@/ui/names/shortenAddress';
import { errorOf } from '@/utils/texts';
import { SECOND } from '@/utils/time';
import { timeout } from '@/utils/timeout';
import {
  type AssetChange,
  AssetChangeType,
  type MovedAssets,
  type TokenFacts,
  TokenType,
} from '../wallet/assetChange';
import { findCoinFacts, nameToken } from '../wallet/coinFacts';
import { ANY_PIECE, type Order, type Traded } from './orders';
import { toPieceName } from './pieceName';

/** A page could name a hundred worthless tokens before the one that it wants. */
export const putKnownFirst = <Named extends { coinType: CoinType }>(
  cardId: string,
  all: readonly Named[],
): Named[] =>
  all
    .map(named => ({ named, isStrange: Number(!findCoinFacts(named.coinType, cardId)) }))
    .sort((a, b) => a.isStrange - b.isStrange)
    .map(({ named }) => named);

/** How long the confirmation waits for the name of what only comes. */
const PATIENCE_MS = 4 * SECOND;

interface Network {
  coinType: CoinType;
  symbol: string;
  /** The wallet that signs. */
  cardId: string;
  findToken: (coinType: CoinType) => Promise<TokenFacts | undefined>;
}

/** Undefined for what can't be read. */
async function toChange(
  { token, units, pieceId }: Traded,
  changeType: AssetChangeType,
  { coinType: mainCoinType, symbol, findToken }: Network,
): Promise<AssetChange | undefined> {
  const coinType = token ? getTokenType(mainCoinType, token) : mainCoinType;
  const facts = token ? await findToken(coinType) : { symbol, decimals: 18 };
  const change = { coinType, logoUrl: null, changeType };
  if (pieceId === undefined)
    return (
      facts && {
        ...change,
        symbol: nameToken(coinType, facts.symbol),
        amount: moveDecimal(units, -facts.decimals),
        tokenType: TokenType.Coin,
      }
    );
  // Exchanges don't tell tokens from NFTs: the number would be an amount.
  if (facts?.decimals) return undefined;
  return {
    ...change,
    symbol: toPieceName(shortenAddress(token, 6, 4), pieceId),
    amount: units,
    tokenType: TokenType.NFT,
    nftId: pieceId === ANY_PIECE ? undefined : pieceId,
  };
}

export async function readOrderChanges(orders: readonly Order[], network: Network): Promise<MovedAssets> {
  // Many orders at once mostly name the same tokens.
  const asked = new Map<CoinType, ReturnType<Network['findToken']>>();
  const findToken: Network['findToken'] = coinType => {
    const answer = asked.get(coinType) ?? network.findToken(coinType);
    asked.set(coinType, answer);
    return answer;
  };
  const failures: { error: Error; changeType: AssetChangeType }[] = [];
  let isOpaque = false;
  const readAll = async (all: readonly Traded[], changeType: AssetChangeType) => {
    const changes = all.map(async traded => {
      const reading = toChange(traded, changeType, { ...network, findToken });
      try {
        const change = await (changeType === AssetChangeType.Send ? reading : timeout(reading, PATIENCE_MS));
        isOpaque ||= !change;
        return change ?? [];
      } catch (error) {
        failures.push({ error: errorOf(error), changeType });
        return [];
      }
    });
    return (await Promise.all(changes)).flat();
  };
  const read = async ({ sold, gained }: Order) => {
    const [leaving, coming] = await Promise.all([
      readAll(sold, AssetChangeType.Send),
      readAll(gained, AssetChangeType.Receive),
    ]);
    if (orders.length === 1) return [...leaving, ...coming];
    // Each can be accepted alone, so its price stands beside what it sells, and only once.
    return leaving.map((change, index) => (index ? change : { ...change, inReturn: coming }));
  };
  return {
    assetChanges: putKnownFirst(network.cardId, (await Promise.all(orders.map(read))).flat()),
    isOrder: true,
    isOpaque,
    failure: failures[0]?.error,
    isCostKnown: failures.every(({ changeType }) => changeType === AssetChangeType.Receive),
  };
}
