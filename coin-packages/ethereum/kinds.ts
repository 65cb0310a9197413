/** Script arguments of the Ethereum package: the serialized transaction. Other packages use the same format. */
import { handleHex } from 'card-sdk/utils/hex';
import { bytesField } from '../engine/argument';
import type { Kind } from '../engine/signOnCard';
import {
  type Dialect,
  type Form,
  lengthOfData,
  type Unsigned,
  unsignedHex,
  unsignedWithoutData,
} from './evmCoin';
import { messageToHex } from './message';
import { findListed, type ListedToken } from './token';
import { encodeTypedData, type TypedData } from './typedData';

/**
 * Serves legacy and EIP-1559 forms alike, because the fields come from the built transaction and
 * not from the caller's input.
 */
export const transactionKinds = (
  scripts: Record<keyof Form<never>['kinds'], string>,
): Form<never>['kinds'] => {
  const whole = ({ transaction }: Unsigned) => [unsignedHex(transaction)];
  return {
    transfer: { script: scripts.transfer, fields: whole },
    token: { script: scripts.token, fields: content => [...whole(content), content.token] },
    contract: { script: scripts.contract, fields: whole },
    longContract: {
      script: scripts.longContract,
      // The length tells how much call data follows outside the arguments: 10000 hex digits after
      // "0x" give (10002 - 2) / 2 = 5000 bytes. The digest in sign still covers the transaction
      // with its data, since only a clone is emptied.
      fields: ({ transaction }) => [lengthOfData(transaction), unsignedWithoutData(transaction)],
      longData: ({ transaction }) => transaction.data.slice(2),
    },
  };
};

/** The minimum Uvo firmware for messages and typed data. */
const UVO_VERSIONS = { message: 81, typedData: 84 };

const messageKind = (script: string): Kind<string> => ({
  script,
  // The EIP-191 prefix isn't part of this field; signMessage adds it for the digest. Both use
  // messageToHex, so they agree on the bytes: "A" and "0x41" both give 41.
  fields: text => [messageToHex(text)],
  uvoVersion: UVO_VERSIONS.message,
});

const typedDataKind = (script: string): Kind<TypedData> => ({
  script,
  fields(data) {
    const { domainSeparator, message } = encodeTypedData(data);
    // The message goes unhashed, as its type hash and one 32-byte word per field: two fields make
    // 96 bytes. getEIP712TypedDataRawHex hashes the same encoding for the digest, so a change to
    // one must suit both.
    return [bytesField(domainSeparator, 32, 'domain separator'), handleHex(message)];
  },
  uvoVersion: UVO_VERSIONS.typedData,
});

type LegacyScript =
  'TRANSFER' | 'ERC20' | 'SmartContract' | 'SmartContractSegment' | 'SIGN_MESSAGE' | 'SIGN_TYPED_DATA';

/** Legacy transactions, messages and typed data, for packages with scripts like Ethereum's. */
export const legacyDialect = (
  scripts: Record<LegacyScript, string>,
  tokens: readonly ListedToken[],
  build: Dialect['legacy']['build'],
): Dialect => ({
  findToken: findListed(tokens),
  legacy: {
    build,
    kinds: transactionKinds({
      transfer: scripts.TRANSFER,
      token: scripts.ERC20,
      contract: scripts.SmartContract,
      longContract: scripts.SmartContractSegment,
    }),
  },
  message: messageKind(scripts.SIGN_MESSAGE),
  typedData: typedDataKind(scripts.SIGN_TYPED_DATA),
});
