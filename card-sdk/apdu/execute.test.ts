/*
 * Pins down the bytes that go to the card and what is made of its reply. The frame tests call
 * `assemblyCommandAndData` directly with hex strings. The command tests run `executeCommand` over
 * a recording transport, which answers by command name and keeps what was sent.
 */
import { commands } from 'maker-data/commands.table';
import { describe, expect, test } from 'vitest';
import { target } from '../config';
import { APDUError } from '../error';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { executeCommand } from './execute';
import { assemblyCommandAndData } from './frame';

describe('the command frame', () => {
  // The checksum follows the payload: 01 and 02 give 03, 0f twice gives 00. After the four command
  // bytes, the header counts the payload's bytes, the bytes with checksum, and the packets. An
  // empty payload has neither checksum nor packets, whereas a single 00 has both. The payload
  // keeps its upper case; the checksum is in lower case.
  test.each([
    ['', '000980CA00000000000000', ''],
    ['0102', '000980CA00000002000301', '010203'],
    ['00', '000980CA00000001000201', '0000'],
    ['616263', '000980CA00000003000401', '61626360'],
    ['0f0f', '000980CA00000002000301', '0f0f00'],
    ['AB', '000980CA00000001000201', 'ABab'],
  ])('holds payload %j', (payload, command, data) => {
    expect(assemblyCommandAndData('80', 'CA', '00', '00', payload)).toEqual({ command, data });
  });

  // The checksum takes up room in a packet of 18 bytes: a payload of 17 still fits in one, 18 need
  // two. 4589 bytes become 4590, exactly 255 packets (ff).
  test.each([
    [17, '0011001201'],
    [18, '0012001302'],
    [35, '0023002402'],
    [36, '0024002503'],
    [1992, '07c807c96f'],
    [4589, '11ed11eeff'],
  ])('counts the packets of %i bytes', (bytes, counts) => {
    expect(assemblyCommandAndData('80', 'CA', '00', '00', 'ab'.repeat(bytes)).command.slice(12)).toBe(counts);
  });

  // With its checksum, 4590 bytes become 4591, which would need a 256th packet.
  test.each([4590, 32767])('refuses a payload of %i bytes, which is too long for its counters', bytes => {
    expect(() => assemblyCommandAndData('80', 'CA', '00', '00', 'ab'.repeat(bytes))).toThrow(RangeError);
  });
});

describe('a command', () => {
  test('resolves with the card’s data and status word, also when the card refuses', async () => {
    const transport = recordingTransport(CardType.Ro, { ECHO: 'abcd6d00', SAY_HI: '9000' });
    expect(await executeCommand(transport, commands.ECHO, target.SE, '01', '07')).toMatchObject({
      outputData: 'abcd',
      statusCode: '6d00',
    });
    expect(await executeCommand(transport, commands.SAY_HI, target.SE)).toMatchObject({
      outputData: '',
      statusCode: '9000',
    });
    // P1 of ECHO is the caller's; the parameters that the caller leaves out come from the
    // command's row in the table.
    expect(transport.sent).toEqual([
      { name: 'ECHO', P1: '07', P2: '00', data: '01' },
      { name: 'SAY_HI', P1: '00', P2: '00', data: '' },
    ]);
  });

  test('fails with the error of the link, after one try', async () => {
    const lost = new Error('Device 12:34 was disconnected');
    const transport = recordingTransport(CardType.Uvo, { ECHO: lost });
    // `toBe` wants the very same error object, so the link's error must not be wrapped on its way
    // up.
    await expect(executeCommand(transport, commands.ECHO, target.SE)).rejects.toBe(lost);
    expect(transport.sent).toHaveLength(1);
  });

  // Callers can override P1 and P2, so only these two bytes identify a command.
  test('has a CLA and INS that no other command has', () => {
    const heads = Object.values(commands).map(({ CLA, INS }) => CLA + INS);
    expect(new Set(heads).size).toBe(heads.length);
  });
});

test('the message of an APDUError holds the status word as "returnCode:" and as "code:"', () => {
  const { message } = new APDUError(commands.REGISTER, '6982', 'wrong password');
  expect(message).toContain('returnCode: 6982');
  expect(message).toContain(' code: 6982');
  expect(/returnCode: (\w{4})/.exec(message)?.[1]).toBe('6982');
});
