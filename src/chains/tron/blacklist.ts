/*
 * Finds out whether a token contract has blocked an address, using read-only calls made by the
 * function passed to the constructor. The base class gets from here the methods to try, the answer
 * to one of them, and the token's name or symbol.
 */
import { BlacklistChecker } from '../wallet/blacklistChecker';
import { encodeAddress, readText } from './abi';

/** Calls a contract without a transaction. Resolves to the first result, in hex. */
export type ReadContract = (
  contract: string,
  method: string,
  parameter: string,
  caller: string,
) => Promise<string | undefined>;

/**
 * The 32-byte word for false, as 64 hex digits.
 */
const NOT_LISTED = '0'.repeat(64);

export class TronBlacklistChecker extends BlacklistChecker<string> {
  /** USDT and USDC. */
  static readonly KNOWN_CONTRACTS: Readonly<Record<string, string>> = {
    TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t: 'isBlackListed(address)',
    TEkxiTehnzSmSe2XqrBj4w32RUN966rdz8: 'isBlacklisted(address)',
  };

  static readonly FALLTHROUGH = ['isBlacklisted(address)', 'isBlackListed(address)', 'isFrozen(address)'];

  constructor(private readonly read: ReadContract) {
    super({ name: 'TronBlacklistChecker', method: 'func' });
  }

  protected getMethods(contract: string): readonly string[] {
    const known = TronBlacklistChecker.KNOWN_CONTRACTS[contract];
    return known ? [known] : TronBlacklistChecker.FALLTHROUGH;
  }

  protected async ask(contract: string, method: string, address: string): Promise<boolean> {
    const listed = await this.read(contract, method, encodeAddress(address), address);
    // A missing or empty answer counts as not listed, like the zero word. Any other answer, such
    // as 63 zeros and a 1, counts as listed.
    return !!listed && listed !== NOT_LISTED;
  }

  protected async readText(contract: string, field: 'name' | 'symbol'): Promise<string> {
    return readText(await this.read(contract, `${field}()`, '', contract));
  }
}
