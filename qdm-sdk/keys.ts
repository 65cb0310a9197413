/** The public keys of an M card. It names an account by coin and number. */
import { ECIESDec } from 'card-sdk/crypto/encryption';
import type { Transport } from 'card-sdk/transport/transport';
import { numberToHex } from 'card-sdk/utils/hex';
import { requireSuccess } from './apdu/request';
import { getAppPrivkey, requireAuthorized } from './authorization';
import type { CommandName } from './commands.table';
import { operation } from './operation';
import { SystemError } from './systemError';

/** The last hex digits of a path level: Flare's 554 is 22A, and becomes 2A. */
const pathIndexToKeyIdIndex = (element: string, radix: number, width: number): string =>
  numberToHex(Number.parseInt(element, radix)).padStart(width, '0').slice(-width).toUpperCase();

/** A path of five levels in the card's words: coin, account, change (2 hex digits each), address (4). */
export function bip44PathTOKeyId(path: string, radix = 10): string {
  const [root, purpose, coin = '', account = '', change = '', address = '', ...rest] = path.split('/');
  if (root !== 'm' || purpose !== "44'" || !address || rest.length) {
    const msg = "BIP44 format error: should be in following format: m/44'/0'/0'/0/1";
    throw new SystemError({ code: 'PATH_NOT_SUPPORTED', msg });
  }
  return (
    [coin, account, change].map(level => pathIndexToKeyIdIndex(level, radix, 2)).join('') +
    pathIndexToKeyIdIndex(address, radix, 4)
  );
}

/** Allows key reads until the card's power goes. */
const authGetKey = (transport: Transport) => requireAuthorized(transport, 'AUTH_EXT_KEY');

async function readKey(
  transport: Transport,
  name: CommandName,
  [P1, P2]: [coinType: string, accountIndex: number],
  authorise: boolean,
): Promise<string | false> {
  if (authorise) await authGetKey(transport);
  const reply = await requireSuccess(transport, name, { P1, P2: numberToHex(P2) });
  return ECIESDec(await getAppPrivkey(), reply);
}

/** Coins that use another coin's keys, by the card's codes. */
const KEY_COINS: Record<string, string> = { '9C': '3C', '52': '2A', '53': '2A' };

const PUBLIC_KEY_DIGITS = 33 * 2;

export interface AccountKey {
  accountIndex: number;
  accountPublicKey: string;
  accountChainCode: string;
}

export const getAccountExtKey = (
  transport: Transport,
  coinType: string,
  accountIndex: number,
  authorise = true,
): Promise<AccountKey> =>
  operation('getAccountExtKey', async () => {
    const account: [string, number] = [KEY_COINS[coinType] ?? coinType, accountIndex];
    const key = await readKey(transport, 'GET_EXT_KEY', account, authorise);
    if (!key) throw new Error('Decryption Failed');
    return {
      accountIndex,
      accountPublicKey: key.slice(0, PUBLIC_KEY_DIGITS),
      accountChainCode: key.slice(PUBLIC_KEY_DIGITS),
    };
  });

const ED25519_READS = {
  BIP44: 'GET_ED25519_ACC_PUBKEY',
  SLIP0010: 'GET_XLM_ACC_PUBKEY',
} as const;

/** `false` for a reply that can't be opened: whoever asks must refuse it. */
export const getEd25519PublicKey = (
  transport: Transport,
  coinType: string,
  protocol: keyof typeof ED25519_READS = 'BIP44',
  accountIndex = 0,
  authorise = true,
): Promise<string | false> =>
  operation('getEd25519PublicKey', async () =>
    readKey(transport, ED25519_READS[protocol], [coinType, accountIndex], authorise),
  );
