import { commands } from 'maker-data/commands.table';
import { isAccepted, requireSuccess, send } from '../apdu/run';
import { CODE } from '../commands.table';
import type { AppPrivateKey } from '../crypto/appPrivateKey';
import { ECIESenc } from '../crypto/encryption';
import { APDUError, SDKError } from '../error';
import type { Transport } from '../transport/transport';
import { numberToHex } from '../utils/hex';

/** Has the card make its own seed, for a phrase of so many words. */
export async function createSeedByCard(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  strength: number,
): Promise<true> {
  const signer = { appId, appPrivateKey };
  await requireSuccess(transport, commands.CREATE_WALLET, { data: numberToHex(strength), signer });
  return true;
}

/** Whether the sum that the user made of the words on the card's screen is right. */
export const sendCheckSum = (transport: Transport, checkSum: number): Promise<boolean> =>
  isAccepted(transport, commands.CHECKSUM, { data: numberToHex(checkSum, 4) });

/** Gives the card a seed that the app made from a recovery phrase. */
export async function setSeed(
  transport: Transport,
  appId: string,
  appPrivateKey: AppPrivateKey,
  seedHex: string,
  SEPublicKey: string,
): Promise<void> {
  try {
    if (!SEPublicKey) throw new SDKError('setSeed', 'SEPublicKey can not be undefined');
    const { statusCode, msg } = await send(transport, commands.SET_SEED, {
      data: ECIESenc(SEPublicKey, seedHex),
      signer: { appId, appPrivateKey },
    });
    if (statusCode === CODE._9000) return;
    throw new APDUError(commands.SET_SEED, statusCode, statusCode === CODE._6881 ? 'wallet is exist' : msg);
  } catch (error) {
    console.error('setSeed failed: ', error);
    throw error;
  }
}
