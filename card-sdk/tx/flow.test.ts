import { createCipheriv } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import { recordingTransport } from '../testing';
import { CardType, type Transport } from '../transport/transport';
import { getSignaturesFromQuendalionV2, getSingleSignatureFromQuendalionV2, prepareSEData } from './flow';
import { addressIndexToKeyId } from './keyId';
import { SignatureType } from './signatureForms';

/** Everything that happens, in order. */
let events: string[];
beforeEach(() => {
  events = [];
});

const note = (event: string) => () => void events.push(event);
const step =
  (event: string, output = '') =>
  async () => {
    events.push(event);
    return output;
  };
/**
 * Throws without noting anything, so the last event is the one before the broken callback.
 */
const failing = (message: string) => () => {
  throw new Error(message);
};

/**
 * An ECDSA signature in DER with s = 1. r must be a single digit, since the length bytes are
 * fixed: 3 gives 3006020103020101.
 */
const signature = (r: number) => `300602010${r}020101`;

const key = '42'.repeat(32);
/**
 * Encrypts as decryptSignatureFromSE expects: the same key, a zero IV and the cipher's default
 * padding, which fills the 8 bytes of a signature up to one block of 16.
 */
function encrypted(hex: string) {
  const cipher = createCipheriv('aes-256-cbc', Buffer.from(key, 'hex'), Buffer.alloc(16));
  return Buffer.concat([cipher.update(hex, 'hex'), cipher.final()]).toString('hex');
}

/** A card whose commands are events like the rest. */
function card(cardType: CardType, answers = {}): Transport {
  const { request, sent } = recordingTransport(cardType, { GET_TX_KEY: `${key}9000`, ...answers });
  return {
    cardType,
    async request(command, data) {
      // The reply isn't awaited before the name is noted, so a command whose reply is an error
      // still counts as an event. The power-off case relies on this.
      const reply = request(command, data);
      events.push(sent.at(-1)?.name ?? '');
      return reply;
    },
  };
}

/**
 * The authorized callback comes after the key has arrived and before the card is told to forget
 * the transaction.
 */
const uvoRoad = ['FINISH_PREPARE', 'GET_TX_DETAIL', 'GET_TX_KEY', 'authorized', 'CLEAR_TX', 'PWR_OFF'];

test('a Ro card signs once it has the argument, and asks for no approval', async () => {
  const result = await getSingleSignatureFromQuendalionV2(
    card(CardType.Ro),
    [step('script'), step('first argument')],
    step('argument', signature(3)),
    SignatureType.Canonical,
    note('confirmed'),
    note('authorized'),
  );
  expect(result).toEqual({ r: '03', s: '01' });
  expect(events).toEqual(['script', 'first argument', 'argument', 'confirmed']);
});

test('a Uvo card gives one key for all inputs when its user has approved', async () => {
  const result = await getSignaturesFromQuendalionV2(
    card(CardType.Uvo),
    [step('script')],
    [1, 2, 3].map(input => step(`input ${input}`, encrypted(signature(input)))),
    SignatureType.Canonical,
    note('confirmed'),
    note('authorized'),
  );
  expect(result.map(({ r }) => r)).toEqual(['01', '02', '03']);
  // The inputs all run before confirmCB, and GET_TX_KEY occurs once: its key decrypts the three
  // outputs afterwards.
  expect(events).toEqual(['script', 'input 1', 'input 2', 'input 3', 'confirmed', ...uvoRoad]);
});

test('a transaction without inputs is also shown and approved', async () => {
  const none = await getSignaturesFromQuendalionV2(card(CardType.Uvo), undefined, [], SignatureType.DER);
  expect(none).toEqual([]);
  // No authorizedCB is passed here, so its event is missing, but the card commands are the same as
  // with inputs.
  expect(events).toEqual(uvoRoad.filter(event => event !== 'authorized'));
});

// Each case breaks one step, and last names the final event expected. A failing authorizedCB ends
// at GET_TX_KEY, for example, because CLEAR_TX comes after it.
test.each([
  { broken: 'the script', last: 'script', scriptFails: true },
  { broken: 'confirmCB', last: 'input', confirmCB: failing('broken') },
  {
    broken: 'the approval',
    last: 'GET_TX_DETAIL',
    answers: { GET_TX_DETAIL: '7f00' },
    message: 'returnCode: 7f00',
  },
  { broken: 'authorizedCB', last: 'GET_TX_KEY', authorizedCB: failing('broken') },
  {
    broken: 'the power-off',
    last: 'PWR_OFF',
    answers: { PWR_OFF: new Error('gone') },
    message: 'powerOff error',
  },
])(
  'signing stops when $broken fails',
  async ({ last, scriptFails, confirmCB, authorizedCB, answers, message }) => {
    const script = async () => {
      // Noted before the throw, so a failing script still shows up as the last event.
      events.push('script');
      if (scriptFails) throw new Error('broken');
    };
    const input = step('input', encrypted(signature(1)));
    const run = getSingleSignatureFromQuendalionV2(
      card(CardType.Uvo, answers),
      [script],
      input,
      SignatureType.DER,
      confirmCB,
      authorizedCB,
    );
    await expect(run).rejects.toThrow(message ?? 'broken');
    expect(events.at(-1)).toBe(last);
  },
);

test('an unknown card model is refused after the fact', async () => {
  const other = card('M' as CardType);
  const single = getSingleSignatureFromQuendalionV2(
    other,
    [],
    step('argument'),
    SignatureType.DER,
    note('confirmed'),
  );
  await expect(single).rejects.toThrow(/^Not suppotrd card type\.$/);
  const list = getSignaturesFromQuendalionV2(other, [], [], SignatureType.DER);
  await expect(list).rejects.toThrow('Not suppotrd card type. cardType=M');
  // The card type is looked at only after the argument has run and confirmCB was called. The
  // second call has no steps or callbacks, so it adds no events.
  expect(events).toEqual(['argument', 'confirmed']);
});

// In the first record ce is a list of 14 bytes: 00 and 00, 81f5, 85 with the 5 bytes of the key
// ID, and 83 with the 3 of the payload. 4C is below 80 and stands for itself. A payload of 60
// bytes is over 55, so it needs the long form b83c, and so does its list of 72 bytes, f848.
test.each([
  {
    keyId: '3C00000000',
    readType: 'F5',
    payload: Buffer.from('abc'),
    record: 'ce000081f5853c0000000083616263',
  },
  {
    keyId: '3c00000000',
    readType: '4C',
    payload: [Uint8Array.of(1), Uint8Array.of(0x8a), new Uint8Array()],
    record: 'ce00004c853c00000000c401818a80',
  },
  {
    keyId: '3C00000000',
    readType: 'F5',
    payload: Buffer.alloc(60, 0x11),
    record: `f848000081f5853c00000000b83c${'11'.repeat(60)}`,
  },
  { keyId: '', readType: '9410', payload: [], record: 'c70000829410' + '80c0' },
])('the data of the older signing command: $record', ({ keyId, readType, payload, record }) => {
  expect(prepareSEData(keyId, payload, readType)).toBe(record);
});

// The coin code is copied as it is, whatever its length. The index is padded to four hex digits:
// 18 becomes 0012, and 65535 fills all four.
test.each([
  ['3C', 0, '3C00000000'],
  ['3C', 18, '3C00000012'],
  ['CustomEvm=10', 65535, 'CustomEvm=100000ffff'],
])('the key ID of %s, address %i', (coinType, index, keyId) => {
  expect(addressIndexToKeyId(coinType, index)).toBe(keyId);
});
