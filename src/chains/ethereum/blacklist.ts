import { Contract } from 'ethers';
import { AddressBlacklistedError } from '../wallet/errors';
import type { MrvJsonRpcProvider } from './provider';

const METHODS = {
  isBlacklisted: 'function isBlacklisted(address account) view returns (bool)',
  isBlackListed: 'function isBlackListed(address account) view returns (bool)',
  isFrozen: 'function isFrozen(address who) view returns (bool)',
} as const;

type Method = keyof typeof METHODS;

/** Asks a token's contract whether it has frozen an address. */
export class EvmBlacklistChecker {
  /** USDT, USDC, PYUSD and BUSD. */
  static readonly KNOWN_CONTRACTS: Readonly<Record<string, Method>> = {
    '0xdac17f958d2ee523a2206206994597c13d831ec7': 'isBlackListed',
    '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48': 'isBlacklisted',
    '0x6c3ea9036406852006290770bedfcaba0e23a0e8': 'isFrozen',
    '0x4fabb145d64652a948d72533023f6e7a623c7c53': 'isFrozen',
  };

  static readonly FALLTHROUGH: readonly Method[] = ['isBlacklisted', 'isBlackListed', 'isFrozen'];

  constructor(private readonly provider: MrvJsonRpcProvider) {}

  async isBlacklisted(tokenContract: string, address: string): Promise<boolean> {
    console.log(`EvmBlacklistChecker: checking address=${address} contract=${tokenContract}`);
    const known = EvmBlacklistChecker.KNOWN_CONTRACTS[tokenContract.toLowerCase()];
    for (const method of known ? [known] : EvmBlacklistChecker.FALLTHROUGH) {
      try {
        const contract = new Contract(tokenContract, [METHODS[method]], this.provider);
        const result: boolean = await contract.getFunction(method)(address);
        console.log(`EvmBlacklistChecker: method=${method} result=${result}`);
        if (result) return true;
      } catch {
        console.log(`EvmBlacklistChecker: method=${method} not supported`);
      }
    }
    return false;
  }

  async throwIfBlacklisted(tokenContract: string, address: string): Promise<void> {
    if (await this.isBlacklisted(tokenContract, address))
      throw new AddressBlacklistedError(await this.fetchTokenNameOrSymbol(tokenContract));
  }

  async fetchTokenNameOrSymbol(tokenContract: string): Promise<string | undefined> {
    for (const method of ['name', 'symbol']) {
      try {
        const abi = [`function ${method}() view returns (string)`];
        return await new Contract(tokenContract, abi, this.provider).getFunction(method)();
      } catch {
        // The other one may answer.
      }
    }
    return undefined;
  }
}
