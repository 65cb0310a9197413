import { addressOf } from 'coin-packages/cardano/ada';
import { derivePublicKey, Role } from 'coin-packages/cardano/keys';
import { decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import { AdaDataType } from './adaRawData';

export const ACCOUNT_PATH = "m/1852'/1815'/0'";
/** Of the addresses: the main network's number. */
const NETWORK_ID = 1;

/** 32 bytes each. */
const KEY_DIGITS = 64;

/** The account's key is 64 bytes in hex: public key, then chain code. A wallet record keeps it in the text of all chains. */
export const toExtendedKey = (accountKey: string): string =>
  encodeExtendedKey({ publicKey: accountKey.slice(0, KEY_DIGITS), chainCode: accountKey.slice(KEY_DIGITS) });

export function fromExtendedKey(extendedKey: string): string {
  const { publicKey, chainCode } = decodeExtendedKey(extendedKey);
  return publicKey.slice(-KEY_DIGITS) + chainCode;
}

export const buildCardanoBaseAddress = (accountKey: string, index: number): string =>
  addressOf(accountKey, index, NETWORK_ID);

export const deriveStakePublicKeyHex = (accountKey: string): string =>
  derivePublicKey(accountKey, Role.Stake, 0);

const WITHOUT_STAKE_KEY: readonly (string | undefined)[] = [
  AdaDataType.transfer,
  AdaDataType.message,
  undefined,
];
export const requiresStakeKeyWitness = (dataType?: string): boolean => !WITHOUT_STAKE_KEY.includes(dataType);
