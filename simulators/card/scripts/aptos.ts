/** Path, then the transaction as the chain has it: sender, sequence number, function, gas, price, expiry and chain. */
import { sha3_256 } from '@noble/hashes/sha3.js';
import { concatBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import { BcsReader } from './bcs';
import type { Programs } from './programs';

const ENTRY_FUNCTION = 2;

export const programs: Programs = {
  TRANSFER: {
    argument(argument) {
      const [path, transaction] = splitAtPath(argument);
      const reader = new BcsReader(transaction);
      // Skips the sender and the sequence number, which are signed but not displayed.
      reader.bytes(32 + 8);
      const kind = reader.length();
      // Drops the zeros that pad the module's address to 32 bytes, so that 0x00…01 becomes 0x1 and
      // the name can be compared below.
      const name = [reader.address().replace(/^0x0+/, '0x'), reader.text(), reader.text()].join('::');
      const types = reader.length();
      // Each argument is a byte string with its own length, to be decoded by a reader of its own.
      const [to, amount, ...others] = reader.list(reader.packed);
      if (kind !== ENTRY_FUNCTION || name !== '0x1::aptos_account::transfer' || types || others.length)
        throw new Error('This is no transfer');
      if (!to || !amount) throw new Error('This is no transfer');
      // Eight decimals: 150000000 becomes 1.5, and 200000000 becomes 2 rather than 2.0.
      const units = formatUnits(new BcsReader(amount).number(8), 8).replace(/\.0$/, '');
      return {
        path,
        curve: SignCurve.ED25519,
        data: concatBytes(sha3_256(utf8ToBytes('APTOS::RawTransaction')), transaction),
        screen: [`${units} APT`, `to ${new BcsReader(to).address()}`],
      };
    },
  },
};
