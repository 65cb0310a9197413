import { addressOf } from 'coin-packages/cardano/ada';
import { derivePublicKey, Role } from 'coin-packages/cardano/keys';
import { decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import { AdaDataType } from './adaRawData';

export const ACCOUNT_PATH = "m/1852'/1815'/0'";
/** The mainnet's ID in addresses. */
const NETWORK_ID = 1;

/** 32 bytes each. */
const KEY_DIGITS = 64;

/** Converts an account key (public key and chain code, 64 bytes in hex) to the format of wallet records. */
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
