import { base58 } from '@scure/base';
import BN from 'bn.js';

/**
 * A public key in the form that pages expect. They pass it to Solana's library, which reads `_bn` of every
 * key.
 */
export class SolanaKey {
  readonly _bn: BN;

  constructor(private readonly address: string) {
    this._bn = new BN(base58.decode(address));
  }

  toBytes = () => base58.decode(this.address);
  toBuffer = () => this.toBytes();
  toBase58 = () => this.address;
  toString = () => this.address;
  toJSON = () => this.address;
  equals = (other: { toString(): string }) => other.toString() === this.address;
}
