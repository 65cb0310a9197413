/**
 * A partner that pays interest on XRP and RLUSD. It has no data of its own: the ledgers show all deposits and
 * withdrawal requests. On the XRP Ledger, a request is the smallest possible payment, and its memo contains the amount.
 */
import { Interface } from 'ethers';
import { BigNumber } from '@/utils/decimal';
import { lazy } from '@/utils/singleton';
import { DAY, SECOND } from '@/utils/time';
import { findAsset } from '../coin/assets';
import { RLUSD, XRP_VAULT } from '../nodes/accounts.table';
import { fundOnEvm, getEvmNode } from '../nodes/evmNode';
import { getLedger } from '../nodes/ledger';

/**
 * How long a withdrawal request waits before its amount can be claimed.
 */
const WAIT = 8 * DAY;

/** A deposit or withdrawal request, in coin units. */
interface Step {
  /**
   * In milliseconds, like `Date.now()`. Of the two amounts below, a step has just one.
   */
  time: number;
  paid?: BigNumber;
  asked?: BigNumber;
}

interface Vault {
  apr: number;
  address: string;
  /** The oldest first. */
  listSteps: (owner: string) => Promise<Step[]>;
  payOut: (owner: string, amount: string) => Promise<void>;
}

/** @param memoDecimals of the numbers in memos */
const onXrpLedger = (apr: number, memoDecimals: number, tokenId?: string): Vault => ({
  apr,
  address: XRP_VAULT,
  // Rebuilds the steps from the owner's ledger entries. Failed payments, payments to others and
  // those that the owner didn't send are left out.
  async listSteps(owner) {
    const { findMemo } = await import('../chains/ripple');
    const decimals = findAsset('XRP', tokenId)?.decimals ?? 0;
    return getLedger('XRP')
      .getEntries(owner, tokenId)
      .toReversed()
      .flatMap(({ txId, time, receivers, senders, failure }) => {
        const received = receivers.find(({ address }) => address === XRP_VAULT);
        if (failure || !received || !senders.some(({ address }) => address === owner)) return [];
        const paid = new BigNumber(String(received.amount)).shiftedBy(-decimals);
        const memo = findMemo(txId) ?? '';
        // A payment above the smallest amount is a deposit, whatever its memo says. A smallest
        // payment is a request only if its memo consists of digits; otherwise it counts as a tiny
        // deposit.
        if (paid.gt('0.000001') || !/^\d+$/.test(memo)) return { time, paid };
        // With 6 memo decimals, the memo 25000000 asks for 25. The memos for RLUSD have 18
        // decimals, so the same request has twelve more zeros.
        return { time, asked: new BigNumber(memo).shiftedBy(-memoDecimals) };
      });
  },
  payOut: async (owner, amount) => getLedger('XRP').fund(owner, amount, tokenId),
});

/**
 * Has to stay in lower case, because `listSteps` compares it with addresses that it has lowered.
 */
const EVM_VAULT = '0xfd5366c739d08018286dd0c6c0f547ec72906717';
const EVM_RLUSD = '0x8292bb45bf1ee4d140127049757c2e0ff06317ed';
/**
 * Written by hand. "deposit" calls `transferFrom(caller, this, assets)` of the token, and fails if that fails.
 * "withdraw" does nothing but appear in a block. All other calls fail.
 */
const EVM_VAULT_CODE = `0x60003560e01c8063b6b55f2514601d57632e1a7d4d14605f57600080fd5b6323b872dd60e01b600052336004523060245260043560445260006000606460006000\
73${EVM_RLUSD.slice(2)}5af1605f57600080fd5b00`;

const vaultCalls = new Interface(['function deposit(uint256 assets)', 'function withdraw(uint256 assets)']);

/**
 * Setting the contract's code is part of getting the node, so whoever reads transactions through
 * this finds the contract in place.
 */
const getVaultNode = lazy(async () => {
  const node = await getEvmNode('ETH');
  await node.call('anvil_setCode', EVM_VAULT, EVM_VAULT_CODE);
  return node;
});

const onEthereum = (apr: number): Vault => ({
  apr,
  address: EVM_VAULT,
  async listSteps(owner) {
    const { transactions } = await (await getVaultNode()).getTransactions();
    return transactions.toReversed().flatMap(({ from, to, input, succeeded, timestamp = 0 }) => {
      if (!succeeded || to?.toLowerCase() !== EVM_VAULT || from.toLowerCase() !== owner.toLowerCase())
        return [];
      // Only the two known calls succeed in the contract, so a successful call that isn't a
      // deposit is a request.
      const call = vaultCalls.parseTransaction({ data: input });
      const amount = new BigNumber(String(call?.args[0] ?? 0)).shiftedBy(-18);
      // Block times are in seconds, while steps are in milliseconds.
      return { time: timestamp * SECOND, [call?.name === 'deposit' ? 'paid' : 'asked']: amount };
    });
  },
  payOut: (address, amount) => fundOnEvm({ chain: 'ETH', tokenId: EVM_RLUSD, address, amount }),
});

/**
 * The keys join token and chain with a space, exactly as `findVault` builds them.
 */
const VAULTS: Readonly<Record<string, Vault>> = {
  'XRP xrpl': onXrpLedger(0.04, 6),
  'RLUSD xrpl': onXrpLedger(0.06, 18, RLUSD),
  'RLUSD ethereum': onEthereum(0.05),
};

export const findVault = (token: string, chain: string): Vault | undefined => VAULTS[`${token} ${chain}`];

/**
 * By address, for all vaults together. Each entry keeps the moment of the call, so that days
 * passed earlier don't age a later request.
 */
const passed = new Map<string, { time: number; days: number }[]>();
export function passDays({ address, days }: { address: string; days: number }): void {
  passed.set(address, [...(passed.get(address) ?? []), { time: Date.now(), days }]);
}
/** That tests have let pass since then. */
const daysSince = (address: string, start = 0): number =>
  (passed.get(address) ?? []).reduce((sum, { time, days }) => (time >= start ? sum + days : sum), 0);

/**
 * Totals of what each owner has already taken, by vault object. They only grow, as does the sum of
 * finished requests that they are subtracted from.
 */
const claimed = new Map<Vault, Map<string, BigNumber>>();

/**
 * Replays the steps from the oldest on, since each request is checked against the principal of its
 * time. A deposit of 100 and a request for 30 leave a principal of 70, and the 30 is either still
 * waiting or ready.
 */
export async function describe(address: string, vault: Vault) {
  let principal = new BigNumber(0);
  let ready = new BigNumber(0);
  const redemptionList: { amount: string; redemptionTimestamp: number }[] = [];
  for (const { time, paid = 0, asked } of await vault.listSteps(address)) {
    principal = principal.plus(paid);
    // A request for more than the principal at that point has no effect, even if later deposits
    // would cover it.
    if (!asked || asked.gt(principal)) continue;
    principal = principal.minus(asked);
    // Passed days bring the due time forward instead of moving the clock. If 5 days pass after a
    // request, it is due 3 days after it was made; with 8 days it is ready at once.
    const due = time + WAIT - daysSince(address, time) * DAY;
    if (due <= Date.now()) ready = ready.plus(asked);
    else redemptionList.push({ amount: asked.toFixed(), redemptionTimestamp: Math.ceil(due / SECOND) });
  }
  // Simple interest on what is left of the principal, for all days that tests let pass; real time
  // adds nothing. A principal of 100 at 0.04 brings 0.8 after 73 days.
  const yieldBalance = principal.times(vault.apr).times(daysSince(address)).div(365).decimalPlaces(6);
  return {
    depositBalance: {
      balance: principal.plus(yieldBalance).toFixed(),
      principalBalance: principal.toFixed(),
      yieldBalance: yieldBalance.toFixed(),
    },
    depositAddress: vault.address,
    redemptionList,
    claimableAmount: ready.minus(claimed.get(vault)?.get(address) ?? 0).toFixed(),
  };
}

/** Pays out an owner's finished withdrawals. Others can't claim them. */
export async function claim(address: string, vault: Vault): Promise<string> {
  const { claimableAmount } = await describe(address, vault);
  if (!Number(claimableAmount)) throw new Error('nothing is ready');
  const known = claimed.get(vault) ?? new Map<string, BigNumber>();
  // Adds to the earlier total: with 50 finished and 30 taken before, 20 is paid and the total
  // becomes 50. This happens before the payout is awaited, so a claim that starts meanwhile
  // doesn't find the same amount again.
  claimed.set(vault, known.set(address, new BigNumber(claimableAmount).plus(known.get(address) ?? 0)));
  await vault.payOut(address, claimableAmount);
  return claimableAmount;
}
