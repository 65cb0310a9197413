import type { AssetChange } from '@/chains/wallet/assetChange';
import { BigNumber } from '@/utils/decimal';
import { isSameText } from '@/utils/texts';
import { isNeedCheckBalance } from './assetChangeItems';

/** An NFT whose token ID the simulation couldn't tell is recognised by its collection and amount. */
const isSamePiece = (a: AssetChange, b: AssetChange): boolean =>
  a.nftId === b.nftId || ((a.nftId === undefined || b.nftId === undefined) && a.amount === b.amount);

/**
 * An order gives and gets what it says. The simulation may only add pictures, and other tokens that leave: what comes
 * right now can be nothing by the time that somebody accepts.
 */
export function mergeOrder(
  order: readonly AssetChange[],
  tried: readonly AssetChange[] = [],
): readonly AssetChange[] {
  const isSame = (a: AssetChange) => (b: AssetChange) =>
    isSameText(a.coinType, b.coinType) && a.tokenType === b.tokenType && isSamePiece(a, b);
  const named = order.flatMap(change => [change, ...(change.inReturn ?? [])]);
  return [
    ...order.map(change => ({ ...change, logoUrl: tried.find(isSame(change))?.logoUrl ?? null })),
    ...tried.filter(change => isNeedCheckBalance(change.changeType) && !named.some(isSame(change))),
  ];
}

/** Whether the simulation has added anything to what the request itself says, for example the same amount in return. */
export const tellsMore = (merged: readonly AssetChange[], certain: readonly AssetChange[]): boolean =>
  merged.length > certain.length ||
  merged.some(
    ({ coinType, symbol, nftId, amount }) =>
      !certain.some(
        told =>
          isSameText(told.coinType, coinType) &&
          told.symbol === symbol &&
          told.nftId === nftId &&
          new BigNumber(told.amount).eq(amount),
      ),
  );

/**
 * Adds the simulation's changes to those that follow from the request itself. The latter are certain, so the
 * simulation can neither hide nor reduce them.
 */
export function mergeChanges(
  certain: readonly AssetChange[],
  tried: readonly AssetChange[] = [],
): readonly AssetChange[] {
  // The simulation reports a deposit as a sent amount.
  const isSame = (a: AssetChange) => (b: AssetChange) =>
    isSameText(a.coinType, b.coinType) &&
    a.tokenType === b.tokenType &&
    isSamePiece(a, b) &&
    isNeedCheckBalance(a.changeType) === isNeedCheckBalance(b.changeType);
  const combine = (change: AssetChange) => {
    const told = certain.find(isSame(change));
    if (!told) return change;
    const { changeType } = told;
    const isLarger = isNeedCheckBalance(changeType) && new BigNumber(told.amount).gt(change.amount);
    const amount = isLarger ? told.amount : change.amount;
    // The simulation names an NFT only by its token ID, if at all.
    const { nftId, symbol, logoUrl } = told;
    return {
      ...change,
      ...(nftId === undefined ? undefined : { nftId, symbol, logoUrl }),
      changeType,
      amount,
    };
  };
  return [...certain.filter(change => !tried.some(isSame(change))), ...tried.map(combine)];
}
