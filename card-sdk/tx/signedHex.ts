import { commands } from 'maker-data/commands.table';
import { send } from '../apdu/run';
import { CODE } from '../commands.table';
import { APDUError } from '../error';
import type { Transport } from '../transport/transport';

export interface SignedHex {
  signedTx: string;
  /** 6d00 from firmware that runs no scripts. */
  statusCode: string;
}

/** The transaction that the card signed last. */
export async function getSignedHex(transport: Transport): Promise<SignedHex> {
  const { outputData, statusCode, msg } = await send(transport, commands.GET_SIGNED_HEX);
  if (statusCode !== CODE._9000 && statusCode !== CODE._6D00) {
    throw new APDUError(commands.GET_SIGNED_HEX, statusCode, msg);
  }
  return { signedTx: outputData, statusCode };
}
