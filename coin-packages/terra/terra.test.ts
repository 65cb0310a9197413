/** What a card has signed, read and judged by the chain's own messages. */
import { secp256k1 } from '@noble/curves/secp256k1.js';
import { MsgSend } from 'cosmjs-types/cosmos/bank/v1beta1/tx';
import { SignDoc, TxBody, TxRaw } from 'cosmjs-types/cosmos/tx/v1beta1/tx';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import Terra, { CHAIN_ID } from './terra';

const terra = new Terra();

test('a payment of several coins is signed whole, also for the first account of the chain', async () => {
  const { request, screen } = openCard('Uvo');
  const { transport, appPrivateKey, appId } = request;
  const from = await terra.getAddress(transport, appPrivateKey, appId, 0);
  // The denominations and amounts differ, so that a dropped, swapped or merged coin would fail the
  // comparison further down.
  const amount = [
    { denom: 'ukrw', amount: '5' },
    { denom: 'uluna', amount: '7' },
  ];
  const signed = await terra.signTransaction({
    ...request,
    transaction: {
      chainId: CHAIN_ID.CLASSIC,
      msgs: [{ '@type': '/cosmos.bank.v1beta1.MsgSend', from_address: from, to_address: from, amount }],
      fee: { amount: [{ denom: 'uluna', amount: '1000' }], gas_limit: 200_000 },
      memo: 'two',
      accountNumber: 0,
      sequence: 0,
    },
  });
  // Two coins in one message make signTransaction turn to signBlindTransaction, so the screen
  // names neither coins nor recipient.
  expect(screen).toEqual(['Unreadable request']);
  const { bodyBytes, authInfoBytes, signatures } = TxRaw.decode(Buffer.from(signed, 'base64'));
  const [message] = TxBody.decode(bodyBytes).messages;
  expect(MsgSend.decode(message?.value ?? new Uint8Array()).amount).toEqual(amount);
  // The document is rebuilt around the returned bytes, not encoded afresh, so the check covers
  // what a node would receive. Protobuf leaves out an account number of zero, so the bytes that
  // were signed must lack it too.
  const doc = SignDoc.encode({
    bodyBytes,
    authInfoBytes,
    chainId: CHAIN_ID.CLASSIC,
    accountNumber: 0n,
  }).finish();
  // Asked of the card again, not taken from authInfoBytes.
  const key = Buffer.from(await terra.getPublicKey(transport, appPrivateKey, appId, 0), 'hex');
  expect(secp256k1.verify(signatures[0] ?? new Uint8Array(), doc, key)).toBe(true);
});
