import { commands } from 'maker-data/commands.table';
import { requireSuccess } from './apdu/run';
import type { Transport } from './transport/transport';
import { hexToBytes } from './utils/hex';

/** The ID of the card at the other end, such as QDU0000001. */
export async function getCardId(transport: Transport): Promise<string> {
  return new TextDecoder().decode(hexToBytes(await requireSuccess(transport, commands.GET_CARD_ID)));
}
