import { concatBytes, hexToBytes } from '@noble/hashes/utils.js';
import { type Chip, type Command, requireThat, type SignedCommand } from '../commands/handler';
import { isSignature } from '../maker/signature';

const LONGEST_SIGNATURE = 72;
const SHORTEST_SIGNATURE = 8;

/** The positions where a signature could start. */
function* findSignatures(data: Uint8Array): Generator<number> {
  for (let length = LONGEST_SIGNATURE; length >= SHORTEST_SIGNATURE; length--) {
    const at = data.length - length;
    if (data[at] === 0x30 && data[at + 1] === length - 2 && data[at + 2] === 0x02) yield at;
  }
}

export const endsWithSignature = (data: Uint8Array): boolean => !findSignatures(data).next().done;

/**
 * Splits a command from the DER signature at its end, whose length varies. The greeting told the card which app signs.
 * Returns the part before the signature.
 */
export function splitAtSignature(
  { session: { speaker } }: Chip,
  data: Uint8Array,
  toText: (payload: Uint8Array) => Uint8Array,
): { payload: Uint8Array; app: SignedCommand['app'] } {
  requireThat(speaker, '6985');
  const owner = hexToBytes(speaker.publicKey);
  for (const at of findSignatures(data)) {
    const payload = data.subarray(0, at);
    if (isSignature(toText(payload), data.subarray(at), owner)) return { payload, app: speaker };
  }
  requireThat(false, '6982');
}

export const headOf = ({ CLA, INS, P1, P2 }: Command): Uint8Array => Uint8Array.of(CLA, INS, P1, P2);

/** Checks the app's signature over head, data and the nonce that the card gave before the app greeted it. */
export function checkSignature(chip: Chip, command: Command): SignedCommand {
  const { nonce } = chip.session;
  requireThat(nonce, '6985');
  const { payload, app } = splitAtSignature(chip, command.data, data =>
    concatBytes(headOf(command), data, nonce),
  );
  return { ...command, data: payload, app };
}
