/**
 * The backend lists the payments of an address page by page, the newest first. If more have come since the last refresh than
 * the first page holds, some are missing between it and what is stored. So for each address, this keeps the time down to which
 * nothing is missing.
 *
 * Only the backend's own lists count, also entries that aren't stored. Nothing of it is stored either: after a start, the first
 * page begins anew, and older ones follow as far as somebody scrolls.
 */
import { getMainCoin } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { mayGoOn } from '@/services/backend/walletQueries';
import type { HistoryInput } from './historyInput';
import type { HistoryPages } from './historyQuery';

/** Optimism's history is slow on the backend, so fewer entries are requested. */
export const getTxHistoryPagination = (coinType: CoinType) => ({
  from: 0,
  to: getMainCoin(coinType) === CoinType.OETH ? 10 : 50,
});

const LISTS = ['txs', 'nftTxs'] as const;

interface HistoryList {
  coinType: CoinType;
  address: string;
  list: (typeof LISTS)[number];
}

/** Never changed, but replaced with each page. */
export interface HistoryGap extends HistoryList {
  /** Whatever is newer is stored. In seconds since 1970. */
  below: number;
  /** The position of the next page. */
  from: number;
  /** The time of the payment that was there. If it is an older one, the list has become shorter. */
  top: number;
  /** The pages since then that had nothing older. */
  vain: readonly string[];
}

export const pageOf = ({ coinType, from }: HistoryGap) => ({
  from,
  to: from + getTxHistoryPagination(coinType).to,
});

/** Undefined for pending entries, too. Reads only what it needs: there may be thousands. */
function timeOf(entry: unknown): number | undefined {
  const { timestamp, confirmation } = (entry ?? {}) as { timestamp?: unknown; confirmation?: unknown };
  const time = Number(timestamp);
  return time > 0 && Number(confirmation) > 0 ? time : undefined;
}

function findFirstTime(entries: readonly unknown[]): number | undefined {
  for (const entry of entries) {
    const time = timeOf(entry);
    if (time !== undefined) return time;
  }
  return undefined;
}

const findLastTime = (entries: readonly unknown[]) => findFirstTime([...entries].reverse());

/**
 * Where the next page begins. It repeats the last transaction, which may have more parts, and one before, because a payment may
 * leave the list meanwhile. If one block fills the page, only its last entry.
 */
function findNext(page: readonly unknown[], from: number, oldest: number): Pick<HistoryGap, 'from' | 'top'> {
  const before = page.findLastIndex(entry => Number(timeOf(entry)) > oldest);
  const end = before > 0 ? before : page.length - 1;
  return { from: from + end, top: timeOf(page[end]) ?? 0 };
}

/** Undefined after the last page. */
function goOn(gap: HistoryGap, page: readonly unknown[]): HistoryGap | undefined {
  const { coinType, below, from, top, vain } = gap;
  const size = getTxHistoryPagination(coinType).to;
  // Not for each first page: there may be hundreds.
  const toText = () => JSON.stringify(page, (name, value) => (name === 'confirmation' ? undefined : value));
  if (page.length && vain.length && vain.includes(toText())) return undefined;
  const isTooFar = from > 0 && (!page.length || Number(findFirstTime(page)) < top);
  if (isTooFar) return { ...gap, from: Math.max(0, from - size + 2), vain: [...vain, toText()] };
  if (!mayGoOn(page, size)) return undefined;
  const oldest = findLastTime(page) ?? Number.POSITIVE_INFINITY;
  const next = { ...gap, ...findNext(page, from, oldest) };
  return oldest < below ? { ...next, below: oldest, vain: [] } : { ...next, vain: [...vain, toText()] };
}

interface Known {
  /** The time of the newest mined payment on the last first page. */
  newest: number;
  /** Undefined if the whole history is stored. */
  gap?: HistoryGap;
}

const known = new Map<string, Known>();

const keyOf = ({ coinType, address, list }: HistoryList): string => `${coinType} ${address} ${list}`;

/** What a first page leaves open. */
function begin(list: HistoryList, page: readonly unknown[]): HistoryGap | undefined {
  const last = known.get(keyOf(list));
  const gap = goOn({ ...list, below: Number.POSITIVE_INFINITY, from: 0, top: 0, vain: [] }, page);
  return gap && last && gap.below <= last.newest ? last.gap : gap;
}

export const historyGaps = {
  /** Above the given time. */
  find: (downTo: number): HistoryGap[] =>
    [...known.values()].flatMap(({ gap }) => (gap && gap.below > downTo ? gap : [])),

  /** Expects what the backend has answered for these inputs, and what is stored next. Without an answer, nothing changes. */
  note(inputs: readonly HistoryInput[], { getWallets }: HistoryPages): void {
    for (const [position, { coinType, addresses, gap }] of inputs.entries()) {
      for (const [index, address] of addresses.entries()) {
        for (const name of LISTS) {
          const page = getWallets[position]?.infoList?.[index]?.[name];
          const list = { coinType, address, list: name };
          const last = known.get(keyOf(list));
          if (page && !gap)
            known.set(keyOf(list), { newest: findFirstTime(page) ?? 0, gap: begin(list, page) });
          else if (page && gap && last?.gap === gap)
            known.set(keyOf(list), { ...last, gap: goOn(gap, page) });
        }
      }
    }
  },

  /** For when stored entries are deleted. */
  forgetAll: (): void => known.clear(),
};
