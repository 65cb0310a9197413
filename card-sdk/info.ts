import { commands } from 'maker-data/commands.table';
import { requireSuccess } from './apdu/run';
import { APDUError, SDKError } from './error';
import { CardType, type Transport } from './transport/transport';

/** The first Ro version whose firmware only signs what it is handed and runs no scripts. */
export const RO_SIGNING_ONLY_SE_VERSION = 100;
/** The first Ro version that can change its pairing password. */
export const RO_CHANGE_PAIR_PWD_SE_VERSION = 103;

export interface CardState {
  /** An app is paired with the card, so others need the pairing password. */
  paired: boolean;
  /** The card refuses new pairings. */
  locked: boolean;
  walletCreated: boolean;
  /** The card shows addresses in full. */
  showDetail: boolean;
  /** Pairing attempts left. */
  pairRemainTimes: number;
  /** Identifies the seed: the first 10 digits, and all 40. */
  accountDigest: string;
  accountDigest20: string;
  hasCardanoSeed: boolean;
}

/** Reads the version of the card's secure element. `functionName` is the operation that needs it, for errors. */
export async function readSEVersion(transport: Transport, functionName: string): Promise<number> {
  const output = await requireSuccess(transport, commands.GET_SE_VERSION);
  if (!output) throw new APDUError(commands.GET_SE_VERSION, '9000', 'the card gave no version');
  const version = /^[\da-f]+$/i.test(output) ? Number.parseInt(output, 16) : Number.NaN;
  if (Number.isNaN(version)) throw new SDKError(functionName, `Invalid SE version: ${output}`);
  return version;
}

/** The version that the transport remembers, or else the card's response. */
export const getSEVersion = async (transport: Transport): Promise<number> =>
  transport.seVersion ?? readSEVersion(transport, 'getSEVersion');

/** Whether the firmware only signs digests and messages and runs no scripts. Only some Ro cards have it. */
export const isSigningOnlyFirmware = async (transport: Transport): Promise<boolean> =>
  transport.cardType === CardType.Ro && (await getSEVersion(transport)) >= RO_SIGNING_ONLY_SE_VERSION;

const STATE_BYTES = 31;

export async function getCardInfo(transport: Transport): Promise<CardState> {
  const reply = await requireSuccess(transport, commands.GET_CARD_INFO);
  // A truncated response could look like a card without a wallet, and an update would then make no backup.
  if (reply.length < STATE_BYTES * 2) throw new SDKError('getCardInfo', 'The card told half of its state');
  const byteAt = (index: number) => Number.parseInt(reply.slice(index * 2, index * 2 + 2), 16);
  return {
    paired: byteAt(0) === 1,
    locked: byteAt(1) !== 0,
    pairRemainTimes: byteAt(2),
    walletCreated: byteAt(3) !== 0,
    accountDigest: reply.slice(8, 18),
    showDetail: byteAt(9) === 0,
    accountDigest20: reply.slice(20, 60),
    hasCardanoSeed: byteAt(30) === 1,
  };
}
