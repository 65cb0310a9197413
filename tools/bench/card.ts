/**
 * What a signing run sends to a card, compared to the minimum. The minimum is counted from the protocol, not from the
 * code: the commands that a run can't do without, each with the bytes it must carry. A command has a header of 11 bytes
 * and, with a payload, a checksum; a reply ends with 2 bytes of status. Packets and acknowledgements of the connection
 * come on top, on both sides alike.
 */
import { type Transport, tx, utils } from 'card-sdk';
import { signAllOnCard } from 'coin-packages/engine/signOnCard';
import ETH, { COIN_TYPE } from 'coin-packages/ethereum/eth';
import { Transaction } from 'ethers/transaction';
import { ECDSA } from 'maker-data/ecdsaScript.table';
import { scripts } from 'maker-data/ethereum/scripts.table';
import { createSimulatedCard } from 'simulators/card/card';
import { knownApp, walletRegisters } from 'simulators/card/prepared';
import { print } from './measure';

const { appId, appPrivateKey } = knownApp;
const PATH_FIELD_BYTES = 1 + 21;

interface Traffic {
  commands: number;
  bytes: number;
}

const exchange = (payload: number, reply = 0): Traffic => ({
  commands: 1,
  bytes: 11 + (payload && payload + 1) + reply + 2,
});

const sum = (...parts: Traffic[]): Traffic => ({
  commands: parts.reduce((total, part) => total + part.commands, 0),
  bytes: parts.reduce((total, part) => total + part.bytes, 0),
});

/** A nonce of 8 bytes; then the command with the app's ID (20) and signature (72). */
const signed = (payload: number, reply = 0): Traffic => sum(exchange(0, 8), exchange(payload + 92, reply));

/** Leave to read, then the key of an account: 65 bytes in 5 blocks of 16, behind a key and a tag of 85. */
const keyRead = sum(signed(0), exchange(13, 85 + 5 * 16));

/** The transaction is complete, its user agrees, the key to the signatures (32 bytes), the end, the power. */
const approval = sum(exchange(0), exchange(0), exchange(0, 32), exchange(0), exchange(0));

/** A signature in DER, 70 to 72 bytes, in blocks of 16. */
const ENCRYPTED_SIGNATURE_BYTES = 80;

async function trafficOf(run: (transport: Transport) => Promise<unknown>): Promise<Traffic> {
  const link = createSimulatedCard('Uvo', { state: { main: walletRegisters }, autoConfirm: true }).connect();
  const traffic: Traffic = { commands: 0, bytes: 0 };
  await run({
    cardType: link.cardType,
    async request(command, data) {
      const reply = await link.request(command, data);
      traffic.commands += 1;
      traffic.bytes += (command + data + reply).length / 2;
      return reply;
    },
  });
  return traffic;
}

const transfer = {
  nonce: 7,
  gasFeeCap: 30_000_000_000n,
  gasTipCap: 1_000_000_000n,
  gasLimit: 21_000,
  to: '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
  value: 1_500_000_000_000_000_000n,
};

const signTransfer = (transport: Transport) =>
  new ETH().signEIP1559Transaction({
    transport,
    appId,
    appPrivateKey,
    addressIndex: 0,
    transaction: transfer,
  });

/** The bytes of the transfer that the chain requires to be signed. */
const TRANSFER_BYTES =
  Transaction.from({
    type: 2,
    chainId: 1,
    nonce: transfer.nonce,
    maxFeePerGas: transfer.gasFeeCap,
    maxPriorityFeePerGas: transfer.gasTipCap,
    gasLimit: transfer.gasLimit,
    to: transfer.to,
    value: transfer.value,
  }).unsignedSerialized.length /
    2 -
  1;

/** Which form of a transaction a card can sign hangs on its version, in 2 bytes. */
const versionRead = exchange(0, 2);

const SIGNATURES = 20;
const hashScript = ECDSA.script + ECDSA.signature;
const hashes = Array.from({ length: SIGNATURES }, () => 'd1'.repeat(32));

const signHashes = async (transport: Transport) => {
  const path = await utils.getPath(COIN_TYPE, 0);
  return signAllOnCard(
    { transport, appId, appPrivateKey, addressIndex: 0 },
    {
      script: hashScript,
      items: hashes.map(hash => ({ path, fields: [hash] })),
      signatureType: tx.SignatureType.Canonical,
    },
  );
};

const leastFor = (script: string, contentBytes: number, count: number): Traffic =>
  sum(
    exchange(script.length / 2),
    ...Array.from({ length: count }, () =>
      signed(PATH_FIELD_BYTES + contentBytes, ENCRYPTED_SIGNATURE_BYTES),
    ),
    approval,
  );

/** The SDK logs every command; here only the figures matter. */
console.debug = () => {};

const runs = [
  {
    what: 'an Ethereum transfer',
    measured: await trafficOf(signTransfer),
    least: sum(versionRead, keyRead, leastFor(scripts.EIP1559Transfer, TRANSFER_BYTES, 1)),
  },
  {
    what: `${SIGNATURES} signatures in one run`,
    measured: await trafficOf(signHashes),
    least: leastFor(hashScript, 32, SIGNATURES),
  },
];

print(
  'Uvo card',
  runs.flatMap(({ what, measured, least }) =>
    (['commands', 'bytes'] as const).map(unit => ({
      what: `${unit} for ${what}`,
      measured: measured[unit],
      against: least[unit],
      aim: 1,
      unit,
    })),
  ),
);
