/**
 * A partner that pays interest on XRP and RLUSD. All that it knows stands in the ledger: what was paid into its vault,
 * and payments of nothing whose memo says how much shall come back.
 */
import { BigNumber } from '@/utils/decimal';
import { DAY, SECOND } from '@/utils/time';
import { findMemo } from '../chains/ripple';
import { findAsset } from '../coin/assets';
import { RLUSD, XRP_VAULT } from '../nodes/accounts.table';
import { getLedger } from '../nodes/ledger';

const WAIT = 8 * DAY;

interface Vault {
  apr: number;
  tokenId?: string;
  /** Of the numbers in memos. */
  memoDecimals: number;
}

const VAULTS: Readonly<Record<string, Vault>> = {
  XRP: { apr: 0.04, memoDecimals: 6 },
  RLUSD: { apr: 0.06, tokenId: RLUSD, memoDecimals: 18 },
};

/** On Ethereum it has none here. */
export const findVault = (token: string, chain: string): Vault | undefined =>
  chain === 'xrpl' ? VAULTS[token] : undefined;

const passed = new Map<string, { time: number; days: number }[]>();
export function passDays({ address, days }: { address: string; days: number }): void {
  passed.set(address, [...(passed.get(address) ?? []), { time: Date.now(), days }]);
}
/** That tests have let pass since then. */
const daysSince = (address: string, start = 0): number =>
  (passed.get(address) ?? []).reduce((sum, { time, days }) => (time >= start ? sum + days : sum), 0);

const claimed = new Map<string, BigNumber>();
const keyOf = (address: string, { tokenId }: Vault) => `${address} ${tokenId}`;

export function describe(address: string, vault: Vault) {
  const { apr, tokenId, memoDecimals } = vault;
  const decimals = findAsset('XRP', tokenId)?.decimals ?? 0;
  let principal = new BigNumber(0);
  let ready = new BigNumber(0);
  const redemptionList: { amount: string; redemptionTimestamp: number }[] = [];
  for (const { txId, time, receivers, senders, failure } of getLedger('XRP')
    .getEntries(address, tokenId)
    .toReversed()) {
    const paid = receivers.find(receiver => receiver.address === XRP_VAULT);
    if (failure || !paid || !senders.some(sender => sender.address === address)) continue;
    principal = principal.plus(new BigNumber(String(paid.amount)).shiftedBy(-decimals));
    const memo = findMemo(txId) ?? '';
    if (paid.amount || !/^\d+$/.test(memo)) continue;
    const amount = new BigNumber(memo).shiftedBy(-memoDecimals);
    if (amount.gt(principal)) continue;
    principal = principal.minus(amount);
    const due = time + WAIT - daysSince(address, time) * DAY;
    if (due <= Date.now()) ready = ready.plus(amount);
    else redemptionList.push({ amount: amount.toFixed(), redemptionTimestamp: Math.ceil(due / SECOND) });
  }
  const yieldBalance = principal.times(apr).times(daysSince(address)).div(365).decimalPlaces(6);
  return {
    depositBalance: {
      balance: principal.plus(yieldBalance).toFixed(),
      principalBalance: principal.toFixed(),
      yieldBalance: yieldBalance.toFixed(),
    },
    depositAddress: XRP_VAULT,
    redemptionList,
    claimableAmount: ready.minus(claimed.get(keyOf(address, vault)) ?? 0).toFixed(),
  };
}

/** Pays out what is ready, to nobody but its owner. */
export function claim(address: string, vault: Vault): string {
  const { claimableAmount } = describe(address, vault);
  if (!Number(claimableAmount)) throw new Error('nothing is ready');
  const key = keyOf(address, vault);
  claimed.set(key, new BigNumber(claimableAmount).plus(claimed.get(key) ?? 0));
  getLedger('XRP').fund(address, claimableAmount, vault.tokenId);
  return claimableAmount;
}
