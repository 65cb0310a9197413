/*
 * Asks an EVM token contract whether it has blacklisted an address. Tokens name this query
 * differently, so the class supplies its base class with the method names to try, the call for one
 * of them, and a way to read the token's name or symbol.
 */
import { Contract } from 'ethers';
import { BlacklistChecker } from '../wallet/blacklistChecker';
import type { MrvJsonRpcProvider } from './provider';

/**
 * The spelling matters: isBlacklisted and isBlackListed differ by one capital and so have
 * different selectors.
 */
const METHODS = {
  isBlacklisted: 'function isBlacklisted(address account) view returns (bool)',
  isBlackListed: 'function isBlackListed(address account) view returns (bool)',
  isFrozen: 'function isFrozen(address who) view returns (bool)',
  isBlocked: 'function isBlocked(address account) view returns (bool)',
} as const;

type Method = keyof typeof METHODS;

export class EvmBlacklistChecker extends BlacklistChecker<Method> {
  /** USDT, USDC, PYUSD and BUSD. */
  static readonly KNOWN_CONTRACTS: Readonly<Record<string, Method>> = {
    '0xdac17f958d2ee523a2206206994597c13d831ec7': 'isBlackListed',
    '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48': 'isBlacklisted',
    '0x6c3ea9036406852006290770bedfcaba0e23a0e8': 'isFrozen',
    '0x4fabb145d64652a948d72533023f6e7a623c7c53': 'isFrozen',
  };

  static readonly FALLTHROUGH: readonly Method[] = [
    'isBlacklisted',
    'isBlackListed',
    'isFrozen',
    'isBlocked',
  ];

  constructor(private readonly provider: MrvJsonRpcProvider) {
    super({ name: 'EvmBlacklistChecker', method: 'method' });
  }

  /**
   * The keys of the table are in small letters, so a checksummed address has to be lowered first.
   * A known contract gets its one method, any other all four in order.
   */
  protected getMethods(contract: string): readonly Method[] {
    const known = EvmBlacklistChecker.KNOWN_CONTRACTS[contract.toLowerCase()];
    return known ? [known] : EvmBlacklistChecker.FALLTHROUGH;
  }

  /**
   * The contract object knows just the one function that is asked.
   */
  protected ask(contract: string, method: Method, address: string): Promise<boolean> {
    return new Contract(contract, [METHODS[method]], this.provider).getFunction(method)(address);
  }

  protected readText(contract: string, field: 'name' | 'symbol'): Promise<string> {
    const abi = [`function ${field}() view returns (string)`];
    return new Contract(contract, abi, this.provider).getFunction(field)();
  }
}
