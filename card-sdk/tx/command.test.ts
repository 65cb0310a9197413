/*
 * Runs the transaction commands against a recording transport and checks both sides: what the
 * caller gets and which command, parameters and data reach the card. Scripted answers are output
 * followed by a status word, so `aa9000` is the output `aa` with status 9000.
 */
import { expect, test } from 'vitest';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import * as command from './command';

const { Uvo, Ro } = CardType;
const refused = 'Quendalion Ro does not support this command.';

/** One command each: what goes out, and what the caller gets for a reply. */
test.each([
  [command.sendScript, Ro, { SEND_SCRIPT: '9000' }, true],
  [command.sendScript, Ro, { SEND_SCRIPT: '6d00' }, 'returnCode: 6d00'],
  [command.finishPrepare, Uvo, { FINISH_PREPARE: 'aa9000' }, true],
  [command.finishPrepare, Uvo, { FINISH_PREPARE: 'aa6985' }, 'returnCode: 6985'],
  [command.getTxDetail, Uvo, { GET_TX_DETAIL: '9000' }, true],
  [command.getTxDetail, Uvo, { GET_TX_DETAIL: '7f00' }, 'returnCode: 7f00'],
  [command.getExplicitTxDetail, Ro, { GET_TX_DETAIL: '9000' }, ''],
  [command.getExplicitTxDetail, Uvo, { GET_TX_DETAIL: 'aa9000' }, 'aa'],
  [command.getSignatureKey, Uvo, { GET_TX_KEY: 'aa6985' }, 'aa'],
  [command.getSignatureKey, Uvo, { GET_TX_KEY: '9000' }, 'returnCode: 9000'],
  [command.clearTransaction, Ro, { CLEAR_TX: '9000' }, true],
  [command.clearTransaction, Uvo, { CLEAR_TX: 'aa6985' }, 'returnCode: 6985'],
  [command.getSignedHex, Ro, { GET_SIGNED_HEX: 'aa9000' }, { signedTx: 'aa', statusCode: '9000' }],
  [command.getSignedHex, Ro, { GET_SIGNED_HEX: '6d00' }, { signedTx: '', statusCode: '6d00' }],
  [command.getSignedHex, Ro, { GET_SIGNED_HEX: '6985' }, 'returnCode: 6985'],
] as const)('%o on a %s card that answers %j: %j', async (run, cardType, answers, result) => {
  // Which status counts as success depends on the command. `getSignatureKey` returns its output on
  // 6985 and throws on 9000, the reverse of `finishPrepare`; `getSignedHex` hands 6d00 back as a
  // result but throws on 6985.
  const transport = recordingTransport(cardType, answers);
  const reply = run(transport, 'beef');
  // A text starting with `returnCode` marks an expected rejection; anything else, even an empty
  // text, is the expected result.
  const isFailure = typeof result === 'string' && result.startsWith('returnCode');
  if (isFailure) await expect(reply).rejects.toThrow(result);
  else expect(await reply).toEqual(result);
  // Every command is called with `beef`, but only `sendScript` may pass it on to the card.
  const data = run === command.sendScript ? 'beef' : '';
  expect(transport.sent).toEqual([{ name: Object.keys(answers)[0], P1: '00', P2: '00', data }]);
});

test.each([command.finishPrepare, command.getTxDetail, command.getSignatureKey])(
  '%o is not for the Ro card',
  async run => {
    // Without scripted answers this transport replies 9000 to every command, so the refusal can't
    // come from the card. The empty list shows that it happens before anything is sent.
    const transport = recordingTransport(Ro);
    await expect(run(transport)).rejects.toThrow(refused);
    expect(transport.sent).toEqual([]);
  },
);

test('tokens with and without a signature go to different slots of the card', async () => {
  // The second slot's command fails while the first gets the default 9000, so the error text also
  // shows which command was used.
  const transport = recordingTransport(Uvo, { SET_SECOND_ERC20_TOKEN: '6a80' });
  // Here the last argument picks the slot: left out or 1 leads to `SET_ERC20_TOKEN`, 0 or 2 to
  // `SET_SECOND_ERC20_TOKEN`.
  await command.setToken(transport, 'beef');
  await command.setCustomToken(transport, 'beef', 1);
  await expect(command.setToken(transport, 'beef', 0)).rejects.toThrow('SET_SECOND_ERC20_TOKEN');
  await expect(command.setCustomToken(transport, 'beef', 2)).rejects.toThrow('SET_SECOND_ERC20_TOKEN');
  // Failed commands are listed too, because the transport records before it answers. Only
  // `setCustomToken` sends 04 and 18 as P1 and P2, in both slots.
  expect(transport.sent).toEqual([
    { name: 'SET_ERC20_TOKEN', P1: '00', P2: '00', data: 'beef' },
    { name: 'SET_ERC20_TOKEN', P1: '04', P2: '18', data: 'beef' },
    { name: 'SET_SECOND_ERC20_TOKEN', P1: '00', P2: '00', data: 'beef' },
    { name: 'SET_SECOND_ERC20_TOKEN', P1: '04', P2: '18', data: 'beef' },
  ]);
});
