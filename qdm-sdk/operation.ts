/** How the operations on an M card fail: with one kind of error, whose codes and texts screens and reports know. */

import { CommandError, isLinkFailure } from './apdu/request';
import type { CommandName } from './commands.table';
import { SystemError } from './systemError';

/**
 * These go into errors as `src` and are plain labels: no module is loaded by them.
 */
const DEVICE = 'rootCore/Interface/Other/index';
const HELPER = 'qdm-sdk/helper/other';
const WALLET = 'qdm-sdk/src/nterface/Wallet/index';
const OTA = 'qdm-sdk/update/OTA/index';
const DFU = 'qdm-sdk/src/update/Dfu/index';

/**
 * The key is what callers pass to `operation`, and it also ends up as the error's `caller`. Codes
 * are strings because their leading zeros count: 00000 and 000000 are different codes.
 */
const FAILURES = {
  getCardInfo: [DEVICE, '00000', 'SDK Get Card Info Error.'],
  registerDevice: [DEVICE, '00020', 'Register Device Error.'],
  getPairingPassword: [DEVICE, '00000', 'SDK getPairPassword Failed.'],
  getPairedDevices: [DEVICE, '00000', 'SDK getPairedDevices Failed'],
  renamePairedDevice: [DEVICE, '00000', 'SDK RenamePairedDevice failed'],
  removePairedDevice: [DEVICE, '00000', 'SDK removePairedDevice Failed'],
  toggleShowAddress: [DEVICE, '00000', 'SDK showFullAddress Failed'],
  toggleLockCard: [DEVICE, '00000', 'SDK changePairLockStatus Failed'],
  resetCard: [DEVICE, '00000', 'SDK resetCard Failed'],

  generalAuthorization: [HELPER, '00000', 'SDK generalAuthorization Failed.'],
  getAccountExtKey: [HELPER, '00000', 'SDK getAccountExtKey Error'],
  getEd25519PublicKey: [HELPER, '00000', 'SDK getEd25519PublicKey Error'],

  generateRootSeed: [WALLET, '00030', 'Wallet Creation Error'],
  checksumSeed: [WALLET, '00030', 'Wallet Creation Error'],
  setRootSeed: [WALLET, '00030', 'Wallet Recovery Error'],
  updateBalance: [WALLET, '00000', 'UpdateBalance Error'],
  getLastKeyId: [WALLET, '000000', 'getLastKeyId Error'],
  updateKeyId: [WALLET, '000000', 'updateKeyId Error'],
  cancelSecureRecovery: [WALLET, '00000', 'SDK cancelSecureRecovery Error'],

  SEUpdate: [OTA, '00000', 'SE Update Failed'],
  mutualAuthorization: [OTA, '00000', 'mutualAuthorization Failed'],
  MCUUpdate: [DFU, '00000', 'MCU Update Failed'],
} satisfies Record<string, [src: string, code: string, msg: string]>;

/** Refusals that have a text of their own, by command and status word. */
const SDK_ERROR: Partial<Record<CommandName, Record<string, { code: string; msg: string }>>> = {
  SET_SEED: {
    'Error: requestAPDUV2 with failed status code: 6881': { code: '00030', msg: 'wallet is exist' },
  },
};

/** Always throws. Errors of this kind and lost connections are passed on unchanged. */
export function toSystemError(ex: unknown, msg: string, code = '00099', src = '', caller = ''): never {
  // Operations nest: `getPairingPassword` runs `generalAuthorization` inside itself. The innermost
  // one names the failure, and the outer ones leave it alone. A link failure has to stay the same
  // object, since `isLinkFailure` knows it by identity.
  if (ex instanceof SystemError || isLinkFailure(ex)) throw ex;
  console.log(`${caller} >>>`, String(ex));
  // `cardError` is the refusal's whole text, "Error: " included, so the keys of `SDK_ERROR` must
  // match the wording in `requestAPDUV2` to the letter.
  const known = ex instanceof CommandError ? SDK_ERROR[ex.command]?.[ex.cardError] : undefined;
  // `known` is spread after `code` and `msg` to override them: SET_SEED refused with 6881 gives
  // 00030 and "wallet is exist", whichever operation ran. If undefined, it changes nothing.
  throw new SystemError({ code, msg, ...known, ex, src, caller });
}

export async function operation<T>(name: keyof typeof FAILURES, run: () => Promise<T>): Promise<T> {
  const [src, code, msg] = FAILURES[name];
  try {
    // Without `await` here, a rejected promise would leave the `try` unnoticed and reach the
    // caller unconverted.
    return await run();
  } catch (ex) {
    return toSystemError(ex, msg, code, src, name);
  }
}
