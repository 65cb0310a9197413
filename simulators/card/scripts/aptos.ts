/** Path, then the transaction as it stands, read by the chain's own library. */
import {
  AccountAddress,
  Deserializer,
  generateSigningMessageForTransaction,
  RawTransaction,
  SimpleTransaction,
  type TransactionPayloadEntryFunction,
} from '@aptos-labs/ts-sdk';
import { SignCurve } from 'card-sdk/commands.table';
import { formatUnits } from 'ethers/utils';
import { splitAtPath } from '../keys/path';
import type { Programs } from './programs';

export const programs: Programs = {
  TRANSFER: {
    argument(argument) {
      const [path, bytes] = splitAtPath(argument);
      const rawTransaction = RawTransaction.deserialize(new Deserializer(bytes));
      const { entryFunction } = rawTransaction.payload as TransactionPayloadEntryFunction;
      const { module_name, function_name, args } = entryFunction;
      const name = `${module_name.address}::${module_name.name.identifier}::${function_name.identifier}`;
      const [to, amount] = args.map(value => value.bcsToBytes());
      if (name !== '0x1::aptos_account::transfer' || !to || !amount) throw new Error('This is no transfer');
      const units = new Deserializer(amount).deserializeU64();
      return {
        path,
        curve: SignCurve.ED25519,
        data: generateSigningMessageForTransaction(new SimpleTransaction(rawTransaction)),
        screen: [
          `${formatUnits(units, 8).replace(/\.0$/, '')} APT`,
          `to ${AccountAddress.deserialize(new Deserializer(to)).toStringLong()}`,
        ],
      };
    },
  },
};
