import { CODE } from '../commands.table';
import type { Transport } from '../transport/transport';
import { getSignedHex } from '../tx/signedHex';

/** Whether the card's firmware runs signing scripts. */
export const checkSupportScripts = async (transport: Transport): Promise<boolean> =>
  (await getSignedHex(transport)).statusCode === CODE._9000;
