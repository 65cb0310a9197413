/*
 * Feeds canned replies to the functions that read a card's state and firmware version, and checks
 * what they make of them. The replies are hex with the status word 9000 at the end. The version
 * tests also cover the value kept on the transport, which takes precedence over asking the card.
 */
import { expect, test } from 'vitest';
import { getCardInfo, getSEVersion, isSigningOnlyFirmware } from './info';
import { recordingTransport } from './testing';
import { CardType } from './transport/transport';

test('card info is read from its bytes', async () => {
  const digest = '0123456789abcdef0123456789abcdef01234567';
  // 31 bytes in all: four single bytes, 5 of short digest, the display byte, 20 of full digest and
  // the Cardano byte. The display byte is inverted: 00 means `showDetail` is true.
  const reply = ['01', '00', '04', '01', digest.slice(0, 10), '00', digest, '01', '9000'].join('');
  const transport = recordingTransport(CardType.Uvo, { GET_CARD_INFO: reply });
  expect(await getCardInfo(transport)).toEqual({
    paired: true,
    locked: false,
    pairRemainTimes: 4,
    walletCreated: true,
    showDetail: true,
    accountDigest: digest.slice(0, 10),
    accountDigest20: digest,
    hasCardanoSeed: true,
  });
});

test('a firmware version that the transport remembers is not asked for again', async () => {
  const transport = recordingTransport(CardType.Ro, { GET_SE_VERSION: '00109000' });
  expect(await getSEVersion(transport)).toBe(16);
  transport.seVersion = 103;
  expect(await getSEVersion(transport)).toBe(103);
  expect(transport.sent).toHaveLength(1);
});

test('a version that isn’t a number is refused, and not read as far as it is one', async () => {
  // `Number.parseInt('01zz', 16)` alone would give 1.
  const transport = recordingTransport(CardType.Uvo, { GET_SE_VERSION: '01zz9000' });
  await expect(getSEVersion(transport)).rejects.toThrow('Invalid SE version: 01zz');
});

// 0x63 is 99 and 0x64 is 100, the two sides of the limit. 0x015c is 348, but a Uvo card gets
// `false` whatever its version.
test.each([
  [CardType.Ro, '00639000', false],
  [CardType.Ro, '00649000', true],
  [CardType.Uvo, '015c9000', false],
])('a %s card that answers %s signs digests only: %s', async (cardType, GET_SE_VERSION, answer) => {
  expect(await isSigningOnlyFirmware(recordingTransport(cardType, { GET_SE_VERSION }))).toBe(answer);
});
