/*
 * Checks against a simulated contract that a frozen sender is refused, and that the token's name
 * in the error has lost its control characters. The provider answers encoded calls itself, so no
 * network is needed.
 */
import { Interface } from 'ethers';
import { expect, test } from 'vitest';
import { EvmBlacklistChecker } from './blacklist';
import type { MrvJsonRpcProvider } from './provider';

const TOKEN = `0x${'11'.repeat(20)}`;
const OWNER = `0x${'22'.repeat(20)}`;
const abi = new Interface([
  'function isFrozen(address) view returns (bool)',
  'function isBlocked(address) view returns (bool)',
  'function symbol() view returns (string)',
]);

/** A contract that has only these three. */
const createProvider = (frozenBy?: string) =>
  ({
    async call({ data }: { data: string }) {
      // The selector: "0x" and 8 hexadecimal digits.
      const method = abi.getFunction(data.slice(0, 10));
      // Stands for a function that the contract lacks, so the checker has to go on to its next
      // method.
      if (!method) throw new Error('execution reverted');
      // Without frozenBy, both queries answer false.
      return abi.encodeFunctionResult(method, [
        method.name === 'symbol' ? 'USD\u202ex' : method.name === frozenBy,
      ]);
    },
  }) as unknown as MrvJsonRpcProvider;

test.each(['isFrozen', 'isBlocked'])(
  'a token that has frozen the sender’s address (%s) is named in the error, with control characters removed',
  async frozenBy => {
    const check = (by?: string) =>
      new EvmBlacklistChecker(createProvider(by)).throwIfBlacklisted(TOKEN, OWNER);
    await expect(check()).resolves.toBeUndefined();
    // Turns the rejection into a value, so that several of its fields can be examined.
    const refusal = await check(frozenBy).catch(error => error);
    expect(refusal).toMatchObject({ name: 'AddressBlacklistedError' });
    expect(refusal.tokenName).toMatch(/^USD/);
    expect(refusal.tokenName).not.toContain('\u202e');
  },
);
