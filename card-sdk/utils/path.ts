import { PathType } from '../commands.table';
import { SDKError } from '../error';
import { numberToHex } from './hex';

/** The top bit of a level marks it as hardened (BIP-32). */
const HARDENED = 0x80000000;

export const hardenPath = (index: number): string => numberToHex(index + HARDENED, 4);

/**
 * Levels that `getPath` writes at most. Ed25519 keys of these types have no plain levels, or have others than
 * those of BIP-44.
 */
const levelsOf = (pathType: PathType) =>
  pathType === PathType.SLIP0010 || pathType === PathType.BIP32ED25519 ? 3 : 5;

/**
 * The path of a coin's key as a card reads it: type, then purpose, coin type (hardened already), account 0, change 0
 * and key index, as many of them as `depth` says.
 */
export async function getPath(
  coinType: string,
  keyIndex: number,
  depth = 5,
  pathType = PathType.BIP32,
  purpose?: number,
): Promise<string> {
  const levels = [
    purpose ? hardenPath(purpose) : '8000002C',
    coinType,
    '80000000',
    '00000000',
    numberToHex(keyIndex, 4),
  ];
  return pathType + levels.slice(0, Math.max(0, Math.min(depth, levelsOf(pathType)))).join('');
}

export interface FullPath {
  pathType?: PathType;
  /** Levels in decimal, such as 44'/148'/0'. */
  pathString: string;
}

/** Any path as a card reads it. */
export function getFullPath({ pathType = PathType.BIP32, pathString }: FullPath): string {
  const levels = pathString.split('/').map(level => {
    if (!/^\d+'?$/.test(level)) {
      throw new SDKError('getFullPath', `invalid pathString : ${pathString}`);
    }
    const index = Number.parseInt(level, 10);
    return level.endsWith("'") ? hardenPath(index) : numberToHex(index, 4);
  });
  return pathType + levels.join('');
}
