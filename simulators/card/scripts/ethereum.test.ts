/*
 * Signs transactions through the simulated card as an application would, then lets ethers recover
 * the sender from the signature. One helper sends the script, runs it with path and transaction,
 * and completes the signature; the table test feeds it payments in both forms and compares what
 * the screen showed. The last test hands the payment script a contract call and expects an error.
 */
import { tx, utils } from 'card-sdk';
import { Transaction, type TransactionLike } from 'ethers/transaction';
import { scripts } from 'maker-data/ethereum/scripts.table';
import { expect, test } from 'vitest';
import { createSimulatedCard } from '../card';
import { knownApp, walletRegisters } from '../prepared';

/** The first Ethereum address of the known phrase. */
const ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const { appId, appPrivateKey } = knownApp;

/**
 * The chain ID has to be 1, because the Ethereum programs refuse a transaction of another chain.
 * The value in wei is what the screen shows as 1.5 ETH.
 */
const transfer = { nonce: 7, gasLimit: 21000, to: ADDRESS, value: 1_500_000_000_000_000_000n, chainId: 1 };

/** Signs as an application does, and gives the transaction as a node reads it. */
async function sign(
  card: ReturnType<typeof createSimulatedCard>,
  kind: keyof typeof scripts,
  fields: TransactionLike,
) {
  const transport = card.connect();
  const transaction = Transaction.from(fields);
  const path = await utils.getPath('8000003c', 0);
  const { r, s } = await tx.flow.getSingleSignatureFromQuendalionV2(
    transport,
    [() => tx.command.sendScript(transport, scripts[kind])],
    () => {
      // The argument is one hex string, so the transaction loses its 0x. For type 2 it then begins
      // with the byte 02, which the program expects.
      const argument = `15${path}${transaction.unsignedSerialized.slice(2)}`;
      return tx.command.executeScript(transport, appId, appPrivateKey, argument);
    },
    tx.SignatureType.Canonical,
  );
  // Only r and s are used from the card's answer, so both parities are tried. The wrong one
  // recovers some other address and is filtered out; if neither fits, the result is undefined and
  // the caller's expectation fails.
  const [full] = [0, 1]
    .map(yParity => {
      const signed = transaction.clone();
      signed.signature = {
        r: `0x${r.padStart(64, '0')}`,
        s: `0x${s.padStart(64, '0')}`,
        yParity: yParity as 0 | 1,
      };
      return Transaction.from(signed.serialized);
    })
    .filter(({ from }) => from === ADDRESS);
  return full;
}

test.each([
  ['Uvo', 'TRANSFER', { ...transfer, type: 0, gasPrice: 20_000_000_000n }],
  ['Uvo', 'EIP1559Transfer', { ...transfer, type: 2, maxFeePerGas: 30n, maxPriorityFeePerGas: 1n }],
  ['Ro', 'EIP1559Transfer', { ...transfer, type: 2, maxFeePerGas: 30n, maxPriorityFeePerGas: 1n }],
] as const)('a %s card signs %s, and ethers finds the sender', async (model, kind, fields) => {
  const card = createSimulatedCard(model, {
    state: { main: walletRegisters, seVersion: model === 'Ro' ? 16 : 348 },
  });
  const shown: string[][] = [];
  card.screen.subscribe(() => {
    if (card.screen.display.kind !== 'question') return;
    shown.push(card.screen.display.lines);
    card.screen.press();
  });
  expect(await sign(card, kind, fields)).toMatchObject({ nonce: 7, value: transfer.value });
  expect(shown).toEqual(model === 'Uvo' ? [['1.5 ETH', `to ${ADDRESS}`]] : []);
});

test('a script refuses the arguments of another kind', async () => {
  const card = createSimulatedCard('Ro', { state: { main: walletRegisters, seVersion: 16 } });
  // The data is the selector of a token transfer. A plain payment must have empty data, so the
  // program throws before it signs.
  const call = { ...transfer, type: 0, gasPrice: 1n, data: '0xa9059cbb' };
  await expect(sign(card, 'TRANSFER', call)).rejects.toThrow('6a80');
});
