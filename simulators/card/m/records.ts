/**
 * What an M card signs for account-based chains. The read type tells the kind; the chain's bytes to sign follow. Most
 * of them look like a script argument of the other cards, so the same programs read them.
 */
import { concatBytes } from '@noble/hashes/utils.js';
import { PathType, SignCurve } from 'card-sdk/commands.table';
import type { Program, ProgramCard, Signing } from '../scripts/program';
import { accountPath, keyPath } from './keyId';

export interface SigningRecord {
  readType: string;
  keyId: Uint8Array;
  payload: Uint8Array;
  /** The token that was registered before, as received; its signature is all zeros if the maker has made none. */
  token?: Uint8Array | undefined;
  /** The text behind a message that comes as its hash. */
  message?: Uint8Array | undefined;
}

type Reader = (record: SigningRecord, card: ProgramCard) => Promise<Signing | undefined>;

const argumentOf = (path: Uint8Array, ...parts: Uint8Array[]) =>
  concatBytes(Uint8Array.of(path.length), path, ...parts);

type EvmKind = 'TRANSFER' | 'SmartContract' | 'ERC20' | 'message' | 'data';

/** Checks the chain ID, so that a transaction of another chain is refused. */
function evmReaders(id: bigint, symbol: string, readTypes: Partial<{ [type: string]: EvmKind }>) {
  const reader =
    (kind: EvmKind): Reader =>
    async ({ keyId, payload, token, message }) => {
      const path = keyPath(keyId);
      if (kind === 'message' || kind === 'data') {
        const { readMessage, readTypedData } = await import('./evmMessages');
        return kind === 'message' ? readMessage(path, payload, message) : readTypedData(path, payload);
      }
      const { legacyPrograms } = await import('../scripts/ethereum');
      const program: Program = legacyPrograms(id, symbol)[kind];
      if (kind === 'ERC20' && !token) throw new Error('No token was registered');
      const parts = kind === 'ERC20' && token ? [payload, token] : [payload];
      return program.argument(argumentOf(path, ...parts), { publicKeyAt: () => new Uint8Array() });
    };
  return Object.fromEntries(
    Object.entries(readTypes).map(([type, kind = 'TRANSFER']) => [type, reader(kind)]),
  );
}

const stellarReader =
  (type: PathType): Reader =>
  async ({ keyId, payload }, card) => {
    const { programs } = await import('../scripts/stellar');
    return programs.TRANSFER?.argument(argumentOf(accountPath(148, keyId[1] ?? 0, type), payload), card);
  };

const readers: { [readType: string]: Reader } = {
  ...evmReaders(1n, 'ETH', {
    '3c': 'TRANSFER',
    '33': 'SmartContract',
    c2: 'ERC20',
    f5: 'message',
    f3: 'data',
  }),
  ...evmReaders(56n, 'BNB', {
    '4c': 'TRANSFER',
    '4d': 'ERC20',
    '4e': 'message',
    '4f': 'data',
    '50': 'SmartContract',
  }),
  ...evmReaders(14n, 'FLR', {
    '0e': 'TRANSFER',
    '0f': 'ERC20',
    '10': 'message',
    '11': 'data',
    '12': 'SmartContract',
  }),
  ...evmReaders(19n, 'SGB', { '13': 'TRANSFER' }),
  /** The text that ICON's nodes hash. */
  async '4a'({ keyId, payload }, card) {
    const { programs } = await import('../scripts/icon');
    return programs.TRANSFER?.argument(argumentOf(keyPath(keyId), payload), card);
  },
  /** The bytes to sign, as the ledger's own library makes them. */
  async '90'({ keyId, payload }) {
    const { readPayment } = await import('./ripple');
    return { path: keyPath(keyId), curve: SignCurve.SECP256K1, ...readPayment(payload) };
  },
  '94': stellarReader(PathType.BIP32EDDSA),
  '9410': stellarReader(PathType.SLIP0010),
};

export async function readRecord(record: SigningRecord, card: ProgramCard): Promise<Signing> {
  const signing = await readers[record.readType]?.(record, card);
  if (!signing) throw new Error(`Nothing that this card can read: ${record.readType}`);
  return signing;
}
