/*
 * Checks the two path builders against hex that is written out here. getPath cuts a five-level
 * template to a depth, and getFullPath turns decimal text into levels. The expected texts have
 * spaces between levels for reading, which are removed before the comparison.
 */
import { describe, expect, test } from 'vitest';
import { PathType } from '../commands.table';
import { getFullPath, getPath } from './path';

describe('the derivation path of a coin', () => {
  const coin = '80000002';
  // A level is four bytes: purpose 84 gives 0x80000000 + 84 = 80000054. Purpose 0 counts as not
  // given, so the fixed 8000002C stands, in upper case, while a computed 44 ends in lower-case 2c.
  // Depth -1 is raised to 0, and SLIP0010 cuts depth 5 to 3.
  test.each<[Parameters<typeof getPath>, string]>([
    [[coin, 5], '32 8000002C 80000002 80000000 00000000 00000005'],
    [[coin, 5, 5, PathType.BIP32, 84], '32 80000054 80000002 80000000 00000000 00000005'],
    [[coin, 5, 5, PathType.BIP32, 44], '32 8000002c 80000002 80000000 00000000 00000005'],
    [[coin, 5, 5, PathType.BIP32, 0], '32 8000002C 80000002 80000000 00000000 00000005'],
    [[coin, 5, 0], '32'],
    [[coin, 5, -1], '32'],
    [[coin, 5, 1], '32 8000002C'],
    [[coin, 5, 3], '32 8000002C 80000002 80000000'],
    [[coin, 5, 4], '32 8000002C 80000002 80000000 00000000'],
    [['8000014a', 2 ** 32 - 1, 6], '32 8000002C 8000014a 80000000 00000000 ffffffff'],
    [[coin, 7, 5, PathType.SLIP0010], `${PathType.SLIP0010} 8000002C 80000002 80000000`],
    [[coin, 7, 2, PathType.BIP32ED25519], `${PathType.BIP32ED25519} 8000002C 80000002`],
    [
      [coin, 10, 5, PathType.BIP32EDDSA],
      `${PathType.BIP32EDDSA} 8000002C 80000002 80000000 00000000 0000000a`,
    ],
    [[coin, 10, 5, PathType.BIP340], `${PathType.BIP340} 8000002C 80000002 80000000 00000000 0000000a`],
  ])('the path of %j', async (args, path) => {
    expect(await getPath(...args)).toBe(path.replaceAll(' ', ''));
  });
});

describe('a full derivation path', () => {
  // 2147483648 is 2^31, so without an apostrophe it yields the same 80000000 as 0'.
  test.each([
    [PathType.SLIP0010, "44'/501'/0'/0'", '8000002c 800001f5 80000000 80000000'],
    [PathType.BIP32ED25519, "1852'/1815'/0'/0/3", '8000073c 80000717 80000000 00000000 00000003'],
    [undefined, "044'/0'", '8000002c 80000000'],
    [undefined, '10', '0000000a'],
    [undefined, '2147483648', '80000000'],
  ])('%s %s', (pathType, pathString, levels) => {
    const path = (pathType ?? PathType.BIP32) + levels.replaceAll(' ', '');
    expect(getFullPath({ ...(pathType && { pathType }), pathString })).toBe(path);
  });

  // Empty text splits into one empty level, which the pattern refuses.
  test.each([
    '',
    "m/44'/0'",
    "44'/",
    "/44'",
    "44'//0'",
    "44''",
    '44h',
    ' 44',
    '44 ',
    '-1',
    '1.5',
    '+1',
    '44’',
    '44\n',
  ])('refuses %j', pathString => {
    expect(() => getFullPath({ pathString })).toThrow(`invalid pathString : ${pathString}`);
  });
});
