import { readTokenName } from '@/coins/foreignToken';
import { AddressBlacklistedError } from './errors';

/** Asks a token's contract whether it has frozen an address. */
export abstract class BlacklistChecker<Method extends string> {
  /** @param log the caller, and the name of a method in the log */
  constructor(private readonly log: { name: string; method: string }) {}

  /** Called one after another, until one returns true. */
  protected abstract getMethods(contract: string): readonly Method[];
  protected abstract ask(contract: string, method: Method, address: string): Promise<boolean>;
  protected abstract readText(contract: string, field: 'name' | 'symbol'): Promise<string>;

  async isBlacklisted(contract: string, address: string): Promise<boolean> {
    const { name, method: word } = this.log;
    console.log(`${name}: checking address=${address} contract=${contract}`);
    for (const method of this.getMethods(contract)) {
      try {
        const result = await this.ask(contract, method, address);
        console.log(`${name}: ${word}=${method} result=${result}`);
        if (result) return true;
      } catch {
        console.log(`${name}: ${word}=${method} not supported`);
      }
    }
    return false;
  }

  async throwIfBlacklisted(contract: string, address: string): Promise<void> {
    if (await this.isBlacklisted(contract, address))
      throw new AddressBlacklistedError(await this.fetchTokenNameOrSymbol(contract));
  }

  async fetchTokenNameOrSymbol(contract: string): Promise<string | undefined> {
    for (const field of ['name', 'symbol'] as const) {
      try {
        return readTokenName(await this.readText(contract, field));
      } catch {
        // The other method may still respond.
      }
    }
    return undefined;
  }
}
