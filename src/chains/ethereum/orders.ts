/** What an order sells, and what its signer gets for it at least. Whoever has the signature can take the one for the other. */
import { ZeroAddress } from 'ethers';
import { isSameText } from '@/utils/texts';

/** Some of a coin or token, or of an NFT. */
export interface Traded {
  /** The contract; empty for the chain's own coin. */
  token: string;
  /** In the smallest unit. */
  units: string;
  /** The number of an NFT, or `ANY_PIECE`. */
  pieceId?: string;
}

/** Any NFT of the collection will do. */
export const ANY_PIECE = '…';

export interface Order {
  sold: readonly Traded[];
  gained: readonly Traded[];
  /** A contract sets the price once somebody accepts, so nothing is certain to come. */
  isPriceLater?: boolean;
  /** Somebody else who gets what comes, and the contract of that. */
  to?: string;
  bought?: string;
}

/**
 * Of a token, or of who gets it. A page could declare a text in its place, and have its own words shown as the recipient.
 * Lower case, because some dApps write addresses with a wrong checksum, which no contract sees.
 */
export function requireAddress(value: unknown): string {
  const address = String(value).toLowerCase();
  if (address && !/^0x[\da-f]{40}$/.test(address)) throw new Error(`${address} is no address`);
  return address;
}

const isSomething = ({ units }: Traded): boolean => units !== '0';

/** Of Seaport. In an auction, the amount changes from the first to the second. */
interface Item {
  itemType: string;
  token: string;
  identifierOrCriteria: string;
  startAmount: string;
  endAmount: string;
  recipient: string;
}

interface Listing {
  offerer: string;
  offer: Item[];
  consideration: Item[];
}

function readRange({ startAmount, endAmount }: Item) {
  const isFalling = BigInt(startAmount) > BigInt(endAmount);
  return isFalling ? { least: endAmount, most: startAmount } : { least: startAmount, most: endAmount };
}

/** The types: 0 for the coin, 1 for a token, 2 and 3 for an NFT, 4 and 5 for any of a collection. */
function toTraded({ itemType, token, identifierOrCriteria }: Item, units: string): Traded {
  const type = Number(itemType);
  if (type > 5) throw new Error(`unknown itemType=${itemType}`);
  return {
    token: type ? requireAddress(token) : '',
    units,
    pieceId: type > 3 ? ANY_PIECE : type > 1 ? identifierOrCriteria : undefined,
  };
}

/** Honest people sell far less at once, and a page could stop the application with a longer list. */
const MOST_ITEMS = 1000;

/** One order, or many in a tree, which is filled up with empty ones. Each can be accepted alone. */
export function readListings({ tree, ...only }: Record<string, unknown>): Order[] {
  const listings = [tree ?? only].flat(Number.POSITIVE_INFINITY) as Listing[];
  const items = listings.flatMap(({ offer, consideration }) => [...offer, ...consideration]);
  if (items.length > MOST_ITEMS) throw new Error(`${items.length} items`);
  return listings
    .filter(({ offer }) => offer.length)
    .map(({ offerer, offer, consideration }) => ({
      sold: offer.map(item => toTraded(item, readRange(item).most)).filter(isSomething),
      // The rest are fees.
      gained: consideration
        .filter(({ recipient }) => isSameText(recipient, offerer))
        .map(item => toTraded(item, readRange(item).least))
        .filter(isSomething),
    }));
}

/**
 * Stands for the chain's own coin as `buyToken`. Other exchanges would call it as a token: there is no code, so that
 * succeeds, and pays nothing.
 */
const COIN = '0xeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeeee';

/** 1inch: a contract may set the price, or keep a fee and pass on the rest. */
const HAS_EXTENSION = 1n << 249n;

const swapped = (token: unknown, units: bigint): Traded[] =>
  [{ token: requireAddress(token), units: String(units) }].filter(isSomething);

/** A swap of tokens, which exchanges describe by different names. Undefined for anything else. */
export function readSwap(message: Record<string, unknown>, signer = ''): Order | undefined {
  const { sellToken, makerAsset, makerToken, maker = signer, receiver = ZeroAddress } = message;
  const sold = sellToken ?? makerAsset ?? makerToken;
  if (sold === undefined) return undefined;
  // The other side signs some orders, too, and gives what the maker asks for.
  if (!isSameText(String(maker), signer)) throw new Error('the signer isn’t the maker');
  const { sellAmount, makingAmount, makerAmount, feeAmount = 0, makerTraits = 0 } = message;
  const { buyToken, takerAsset, takerToken, buyAmount, takingAmount, takerAmount } = message;
  const read = (...amounts: unknown[]) => BigInt(String(amounts.find(amount => amount !== undefined)));
  const isPriceLater = !!(read(makerTraits) & HAS_EXTENSION);
  const bought = isSameText(String(buyToken), COIN) ? '' : (buyToken ?? takerAsset ?? takerToken);
  const isForSigner = receiver === ZeroAddress || isSameText(String(receiver), signer);
  return {
    sold: swapped(sold, read(sellAmount, makingAmount, makerAmount) + read(feeAmount)),
    gained: isForSigner && !isPriceLater ? swapped(bought, read(buyAmount, takingAmount, takerAmount)) : [],
    isPriceLater,
    to: isForSigner || isPriceLater ? undefined : requireAddress(receiver),
    bought: String(bought),
  };
}
