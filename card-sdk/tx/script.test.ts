/*
 * Runs the script commands against a transport that records what is sent, then checks how
 * arguments are cut, numbered and refused. Most checks go through chunksOf, which drops nonce and
 * version requests and reduces a command to P1, P2 and the length of its argument. Replies are set
 * by command name, or one after another where the order of status words matters. The later tests
 * cover transaction inputs with their extra part and arguments built in RLP.
 */
import { describe, expect, test } from 'vitest';
import { toAppPrivateKey } from '../crypto/appPrivateKey';
import { APDUError, SDKError } from '../error';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import * as command from './command';

/**
 * 20 bytes, which make up 40 of the 184 digits that follow the argument in a signed command.
 */
const appId = 'a1'.repeat(20);
const appKey = toAppPrivateKey('7'.repeat(64));
/** App ID and signature behind the data of a signed command. */
const SIGNATURE_DIGITS = 184;

/**
 * A Uvo card that reports this firmware version as four hex digits before the status word: 319
 * becomes 013f9000.
 */
const uvo = (version: number, answers = {}) =>
  recordingTransport(CardType.Uvo, {
    GET_SE_VERSION: `${version.toString(16).padStart(4, '0')}9000`,
    ...answers,
  });

/** What reached the card beside nonces and version reads: name, P1, P2 and digits of argument. */
const chunksOf = ({ sent }: ReturnType<typeof recordingTransport>) =>
  sent
    .filter(({ name }) => name.startsWith('EXECUTE'))
    .map(({ P1, P2, data }) => [P1, P2, data.length - SIGNATURE_DIGITS]);

const { executeScript, executeSegmentScript, executeUtxoScript, executeUtxoSegmentScript } = command;

describe('a script’s argument is sent in chunks', () => {
  // The plain form accepts a reply without output; the segment form requires some, hence the aa.
  const ro = () =>
    recordingTransport(CardType.Ro, { EXECUTE_SCRIPT: '9000', EXECUTE_SEGMENT_SCRIPT: 'aa9000' });
  // A chunk holds 3800 digits, and a single digit left over is dropped, so 3801 digits still make
  // one chunk while 3802 make two. The plain form puts the chunk count in P2, and the segment form
  // leaves it at 00. The longest plain argument, 20000 digits, gives five full chunks and one of
  // 1000.
  test.each([
    ['plain', executeScript, 2, [['00', '01', 2]]],
    ['plain', executeScript, 3801, [['00', '01', 3800]]],
    [
      'plain',
      executeScript,
      3802,
      [
        ['00', '02', 3800],
        ['01', '02', 2],
      ],
    ],
    ['plain', executeScript, 20000, [0, 1, 2, 3, 4, 5].map(i => [`0${i}`, '06', i < 5 ? 3800 : 1000])],
    ['segment', executeSegmentScript, 3801, [['00', '00', 3800]]],
    [
      'segment',
      executeSegmentScript,
      3802,
      [
        ['00', '00', 3800],
        ['01', '00', 2],
      ],
    ],
  ])('%s, %#: %i digits', async (_form, execute, digits, chunks) => {
    const transport = ro();
    await execute(transport, appId, appKey, 'c'.repeat(digits));
    expect(chunksOf(transport)).toEqual(chunks);
    // Every chunk has a command signature of its own and so a nonce request of its own, which
    // doubles the count.
    expect(transport.sent).toHaveLength(chunks.length * 2);
  });

  test('only the first chunk has the number 00, also after 255 chunks', async () => {
    const transport = ro();
    await executeSegmentScript(transport, appId, appKey, 'c'.repeat(511 * 3800));
    const numbers = chunksOf(transport).map(([P1]) => P1);
    // Index 255 is still ff. From 256 on, 255 is subtracted, so 256 gives 01 and the last index,
    // 510, gives ff again.
    expect([0, 10, 255, 256, 510].map(index => numbers[index])).toEqual(['00', '0a', 'ff', '01', 'ff']);
  });

  // A single digit makes no chunk and so counts as empty. The segment limit is 511 chunks and one
  // stray digit, so two more digits are too many. One UTXO command holds 8994 digits.
  test.each([
    ['argument is empty', executeScript, 0],
    ['argument is empty', executeSegmentScript, 1],
    ['argument too long', executeScript, 20001],
    ['argument too long', executeSegmentScript, 511 * 3800 + 2],
    ['argument too long', executeUtxoScript, 8996],
  ])('%s: nothing is sent', async (message, execute, digits) => {
    const transport = ro();
    await expect(execute(transport, appId, appKey, 'c'.repeat(digits))).rejects.toThrow(message);
    expect(transport.sent).toEqual([]);
  });

  test.each([
    [executeScript, 314],
    [executeSegmentScript, 320],
  ])(
    'older firmware of a Uvo card asks for an update where it takes a single chunk',
    async (execute, since) => {
      const answers = { EXECUTE_SEGMENT_SCRIPT: 'aa9000' };
      const old = uvo(since - 1, answers);
      await execute(old, appId, appKey, 'c'.repeat(3800));
      // The version is read only when there is more than one chunk.
      expect(old.sent.map(({ name }) => name)).not.toContain('GET_SE_VERSION');
      await expect(execute(old, appId, appKey, 'c'.repeat(3802))).rejects.toThrow('try updating');
      // The one chunk is from the first run: the second was refused before its first chunk went
      // out.
      expect(chunksOf(old)).toHaveLength(1);
      const current = uvo(since, answers);
      await execute(current, appId, appKey, 'c'.repeat(3802));
      expect(chunksOf(current)).toHaveLength(2);
    },
  );
});

describe('the status word of the last chunk decides', () => {
  const long = 'c'.repeat(3802);

  /** Answers the chunks one after another. */
  function answering(replies: string[]) {
    const transport = recordingTransport(CardType.Ro);
    const { request } = transport;
    // Still records the request, but replaces its reply. Nonce requests get a bare 9000, so the
    // listed replies go to the chunks alone.
    transport.request = async (head, data) => {
      await request(head, data);
      return transport.sent.at(-1)?.name === 'GET_NONCE' ? '9000' : (replies.shift() ?? '');
    };
    return transport;
  }

  // The 6a80 for a first chunk is ignored. For the last one, the plain form needs 9000 but accepts
  // empty output, while the segment form needs output and accepts it even with 6985.
  test.each([
    { execute: executeScript, replies: ['6a80', 'beef9000'], result: 'beef' },
    { execute: executeScript, replies: ['9000', '9000'], result: '' },
    { execute: executeScript, replies: ['9000', 'beef6985'], fails: 'returnCode: 6985' },
    { execute: executeSegmentScript, replies: ['6a80', 'beef6985'], result: 'beef' },
    { execute: executeSegmentScript, replies: ['aa9000', '9000'], fails: 'returnCode: 9000' },
  ])('a card that answers $replies', async ({ execute, replies, result, fails }) => {
    const run = execute(answering(replies), appId, appKey, long);
    if (fails) {
      await expect(run).rejects.toThrow(fails);
      await expect(run).rejects.toBeInstanceOf(APDUError);
    } else expect(await run).toBe(result);
  });
});

describe('an input of a transaction', () => {
  const answers = { EXECUTE_UTXO_SCRIPT: 'aa9000', EXECUTE_UTXO_SEGMENT_SCRIPT: 'aa9000' };

  test('tells the length of its extra part with every chunk', async () => {
    const transport = uvo(319, answers);
    const run = (argument: number, extra?: number) =>
      executeUtxoSegmentScript(
        transport,
        appId,
        appKey,
        'c'.repeat(argument),
        extra === undefined ? extra : 'e'.repeat(extra),
      );
    await run(100, 66);
    await run(100, 0);
    await run(100);
    // 66 digits of extra are 33 bytes, so P2 is 21. An empty extra and a missing one both leave it
    // at 00.
    expect(chunksOf(transport)).toEqual([
      ['00', '21', 166],
      ['00', '00', 100],
      ['00', '00', 100],
    ]);
    // 3790 and 20 digits exceed one chunk together, and version 319 is one short of the 320 needed
    // for two. Then 3 digits are one and a half bytes, and 512 digits are 256 bytes.
    await expect(run(3790, 20)).rejects.toThrow('try updating');
    await expect(run(100, 3)).rejects.toThrow('whole bytes');
    await expect(run(100, 512)).rejects.toThrow('at most 255');
    expect(chunksOf(transport)).toHaveLength(3);
  });

  test('can be one command, with a P1 of its own', async () => {
    const transport = uvo(300, answers);
    // Unlike the chunked forms, this one accepts an empty argument.
    await executeUtxoScript(transport, appId, appKey, '', '14');
    await executeUtxoScript(transport, appId, appKey, 'c'.repeat(8994), '15');
    expect(chunksOf(transport)).toEqual([
      ['14', '00', 0],
      ['15', '00', 8994],
    ]);
  });
});

test('an argument in RLP is a list between prefix and suffix', async () => {
  const transport = recordingTransport(CardType.Ro);
  const run = (...rest: [string, Parameters<typeof command.executeRlpScript>[4], string?]) =>
    command.executeRlpScript(transport, appId, appKey, ...rest);
  await run('15', []);
  await run('15', [Uint8Array.of(1), [Uint8Array.of(0x8a), new Uint8Array()]], 'ff');
  await run('', Array(64).fill(new Uint8Array()));
  const arguments_ = transport.sent.filter(({ name }) => name === 'EXECUTE_SCRIPT');
  // In c501c3818a80 the inner list has 3 bytes, 81 8a 80, and the outer one 5: 01, c3 and those
  // three. 64 empty strings take 64 bytes, over the 55 of the short form, so the list starts with
  // f840.
  expect(arguments_.map(({ data }) => data.slice(0, -SIGNATURE_DIGITS))).toEqual([
    '15c0',
    '15c501c3818a80ff',
    `f840${'80'.repeat(64)}`,
  ]);
  // 64 items were still accepted above; 65 are refused.
  const tooMany = run('', Array(65).fill(new Uint8Array()));
  await expect(tooMany).rejects.toThrow('rlp items should be less than 64');
  await expect(tooMany).rejects.toBeInstanceOf(SDKError);
});
