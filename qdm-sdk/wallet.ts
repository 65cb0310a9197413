/** The wallet on an M card: how it gets its seed, and what the card shows and remembers of it. */
import { ECIESenc } from 'card-sdk/crypto/encryption';
import type { Transport } from 'card-sdk/transport/transport';
import { numberToHex } from 'card-sdk/utils/hex';
import { requestBLE, requireSuccess } from './apdu/request';
import { closePower, generalAuthorization, getNonce, requireAuthorized } from './authorization';
import { COINTYPE } from './coins.table';
import { RESPONSE } from './commands.table';
import { requireSEPublicKey } from './device';
import { operation } from './operation';
import { SEED_WITH_NONCE_VERSION } from './version.table';
import { getSEVersion, requireSEVersion } from './versions';

/** Has the card make a phrase of so many words, and show it. */
export const generateRootSeed = (transport: Transport, seedLength: number): Promise<void> =>
  operation('generateRootSeed', async () => {
    await requireAuthorized(transport, 'CREATE_WALLET', { data: numberToHex(seedLength) });
  });

/** Proves to the card that its phrase was copied. A wrong sum is an error: its text ends with "status code: 6984". */
export const checksumSeed = (transport: Transport, checksum: number): Promise<boolean> =>
  operation('checksumSeed', async () => {
    const { status } = await requestBLE(transport, 'FINISH_BACKUP', { data: numberToHex(checksum, 4) });
    return status === RESPONSE.SUCCESS;
  });

const SEED_DIGITS = 64 * 2;

/** Gives the card a seed. What follows the first 64 bytes is for other cards. */
export const setRootSeed = (transport: Transport, seedHex: string): Promise<void> =>
  operation('setRootSeed', async () => {
    const seed = seedHex.slice(0, SEED_DIGITS);
    const publicKey = await requireSEPublicKey();
    // The seed contains the same nonce as the signature, so the card can refuse an old one that is sent again.
    const hasNonce = (await requireSEVersion(transport)) >= SEED_WITH_NONCE_VERSION;
    const nonce = hasNonce ? await getNonce(transport) : undefined;
    const data = ECIESenc(publicKey, (nonce ?? '') + seed);
    const signature = await generalAuthorization(transport, 'SET_SEED', { data }, nonce);
    await requireSuccess(transport, 'SET_SEED', { data: data + signature });
  });

const SHOWN_COINS = [COINTYPE.BTC, COINTYPE.ETH, COINTYPE.LTC, COINTYPE.XRP];
const BALANCE_DIGITS = 8;

/** Coin, then eight digits before the point and eight behind it: longer ones are cut. */
function balanceField(coinType: string, balance = '0'): string {
  const [whole = '', fraction = ''] = balance.split('.');
  return (
    coinType +
    whole.padStart(BALANCE_DIGITS, '0').slice(0, BALANCE_DIGITS) +
    fraction.padEnd(BALANCE_DIGITS, '0').slice(0, BALANCE_DIGITS)
  );
}

export interface CardBalance {
  /** The card's code of the coin. */
  coinType: string;
  /** In coin units, as decimal digits. */
  balance: string;
}

/** Shows the coins' balances on the card's screen. */
export const updateBalance = (transport: Transport, balances: readonly CardBalance[]): Promise<void> =>
  operation('updateBalance', async () => {
    const data = SHOWN_COINS.map(({ type }) =>
      balanceField(type, balances.find(({ coinType }) => coinType === type)?.balance),
    ).join('');
    await requireAuthorized(transport, 'UPDATE_BALANCE', { data });
    await closePower(transport);
  });

/** The codes of the coins that the card's firmware knows. */
export async function getSupportedCoin(transport: Transport): Promise<string[]> {
  const version = await getSEVersion(transport);
  return Object.values(COINTYPE).flatMap(({ type, since }) => (version >= since ? [type] : []));
}

/** Old firmware keeps four coins, and isn't told how many the application knows. */
const COUNTS_COINS_SINCE = 59;
const OLD_DIGITS = 24;

const countOf = async (transport: Transport, coins: string[]): Promise<string> =>
  (await getSEVersion(transport)) >= COUNTS_COINS_SINCE ? numberToHex(coins.length) : '00';

/** The key of the last address of each coin, as the card remembers it for the next phone. */
export const getLastKeyId = (transport: Transport): Promise<string[]> =>
  operation('getLastKeyId', async () => {
    const P1 = await countOf(transport, await getSupportedCoin(transport));
    const reply = await requireSuccess(transport, 'GET_LAST_KEYID', { P1 });
    await closePower(transport);
    return (reply.match(/.{6}/g) ?? []).map(record => `${record.slice(0, 2)}0000${record.slice(2)}`);
  });

export const updateKeyId = (transport: Transport, keyIds: readonly string[]): Promise<void> =>
  operation('updateKeyId', async () => {
    const coins = await getSupportedCoin(transport);
    const P1 = await countOf(transport, coins);
    const records = coins.map(type => {
      const keyId = keyIds.find(id => id.startsWith(type));
      return type + (keyId?.slice(-4) ?? '0000');
    });
    const data = P1 === '00' ? records.join('').padEnd(OLD_DIGITS, '0') : records.join('');
    await requireAuthorized(transport, 'UPDATE_KEYID', { data, P1 });
    await closePower(transport);
  });
