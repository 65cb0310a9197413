/** Every coin and kind of address on simulated cards; interpreters that are not ours run the scripts. */
import { judgeScripts } from 'simulators/services/chains/scriptJudge';
import { toScript } from 'simulators/services/nodes/scripts';
import { expect, test } from 'vitest';
import { openCard } from '../testing';
import { BITCOIN, BITCOIN_CASH, DOGECOIN, LITECOIN, ScriptType, type UtxoChain } from './chains';
import { Transaction } from './library';
import { UtxoCoin } from './utxoCoin';

const { P2PKH, P2SH_P2WPKH, P2WPKH, P2TR } = ScriptType;
/**
 * OLD, SCRIPT, TAPROOT, DOGE and BCH play two parts in the table below: the payee in one row, and
 * the address that the simulated card's own key must give. The other two here are payees alone.
 */
const OLD = '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA';
const SCRIPT = '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf';
const TAPROOT = 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr';
const SCRIPT_V0 = 'bc1qrp33g0q5c5txsp9arysrx4k6zdkfs4nce4xj0gdcccefvpysxf3qccfmv3';
const LTC = 'M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM';
const DOGE = 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC';
const BCH = 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6';

/** The addresses that the known phrase has by the standards' own test vectors. */
const NATIVE = 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu';

// The versions are those of the Uvo firmware, chosen on both sides of the limits in `utxoCoin.ts`:
// up to 330, 331, and from 332 on. Purposes other than 44 start at 332, as older firmware is
// refused there.
test.each<[string, UtxoChain, ScriptType, purpose: number, own: string, to: string, versions: number[]]>([
  ['nested segwit at the keys of BIP 44', BITCOIN, P2SH_P2WPKH, 44, '', OLD, [330, 331, 332, 348]],
  ['nested segwit', BITCOIN, P2SH_P2WPKH, 49, SCRIPT, SCRIPT_V0, [332]],
  ['native segwit', BITCOIN, P2WPKH, 84, NATIVE, TAPROOT, [348]],
  ['taproot', BITCOIN, P2TR, 86, TAPROOT, SCRIPT, [348]],
  ['old addresses', BITCOIN, P2PKH, 44, OLD, NATIVE, [330, 348]],
  ['Litecoin', LITECOIN, P2SH_P2WPKH, 44, '', LTC, [330, 348]],
  ['Dogecoin', DOGECOIN, P2PKH, 44, DOGE, DOGE, [348]],
  ['Bitcoin Cash', BITCOIN_CASH, P2PKH, 44, BCH, BCH, [348]],
])('cards sign for %s', async (_name, chain, scriptType, purposeIndex, own, address, versions) => {
  // The Ro card comes last, so that a position below `versions.length` means a Uvo card.
  const cards = [...versions.map(version => openCard('Uvo', version)), openCard('Ro', 16)];
  for (const [position, { request, screen }] of cards.entries()) {
    const owner = { addressIndex: 0, purposeIndex };
    // Two inputs of different value show that each signature covers its own input. They hold
    // 75,000,000 units; 12,345,678 are paid and 62,000,000 come back, which leaves a fee of
    // 654,322.
    const inputs = [5_000_000n, 70_000_000n].map((preValue, preIndex) => ({
      ...owner,
      preTxHash: 'ab'.repeat(32),
      preIndex,
      preValue,
      sequence: 0xfffffffd,
    }));
    const signed = await new UtxoCoin(chain).signTransaction({
      ...request,
      scriptType,
      inputs,
      output: { address, value: 12_345_678n },
      change: { ...owner, value: 62_000_000n },
    });
    const transaction = Transaction.fromRaw(Buffer.from(signed, 'hex'), { allowUnknownInputs: true });
    // Output 1 is the change. It goes back to the owner of the inputs, so its script is also the
    // one that the spent outputs must have had.
    const { script = new Uint8Array() } = transaction.getOutput(1);
    if (own) expect(script).toEqual(toScript(chain.symbol, own));
    const spent = inputs.map(({ preValue }) => ({ script, amount: preValue }));
    judgeScripts(chain.symbol, signed, spent);
    // Byte 5 lies within the hash or key of each kind of script used here. It becomes 0, or 1 if
    // it was 0, so the script keeps its form but belongs to another key.
    const ofAnother = spent.map(output => ({ ...output, script: script.with(5, script[5] ? 0 : 1) }));
    // Shows that the judge does check signatures: one that accepted everything would pass the line
    // above too.
    expect(() => judgeScripts(chain.symbol, signed, ofAnother)).toThrow('script-verify');
    if (position < versions.length) expect(screen).toEqual([`0.12345678 ${chain.symbol}`, `to ${address}`]);
  }
});

test.each([P2WPKH, P2SH_P2WPKH])(
  'Bitcoin Cash has no segwit: type %s is refused before the card is asked',
  async type => {
    const { request } = openCard('Ro', 16);
    const payment = {
      scriptType: type,
      inputs: [{ addressIndex: 0, preTxHash: 'ab'.repeat(32), preIndex: 0, preValue: 5000n }],
      output: { address: BCH, value: 4000n },
    };
    // Given an Error, `toThrow` compares the whole message, not a part of it.
    await expect(new UtxoCoin(BITCOIN_CASH).signTransaction({ ...request, ...payment })).rejects.toThrow(
      new Error(`Unsupport ScriptType : ${type}`),
    );
  },
);

// The two versions take different routes: 330 the older USDT script with P1 11, and 332 the one
// for witness version 0.
test.each([330, 332])('firmware %s signs USDT of the Omni layer', async version => {
  const { request, screen } = openCard('Uvo', version);
  const owner = { addressIndex: 0, purposeIndex: 44 };
  const signed = await new UtxoCoin(BITCOIN).signTransaction({
    ...request,
    scriptType: P2SH_P2WPKH,
    inputs: [{ ...owner, preTxHash: 'ab'.repeat(32), preIndex: 0, preValue: 50_000n, sequence: 0xfffffffd }],
    output: { address: OLD, value: 546n, token: 12_050_000_000n },
    change: { ...owner, value: 48_000n },
  });
  const transaction = Transaction.fromRaw(Buffer.from(signed, 'hex'), {
    allowUnknownInputs: true,
    allowUnknownOutputs: true,
  });
  // The token's message takes output 1, which moves the change to output 2.
  const { script = new Uint8Array() } = transaction.getOutput(2);
  judgeScripts('BTC', signed, [{ script, amount: 50_000n }]);
  expect(screen).toEqual(['120.5 USDT', `to ${OLD}`]);
  const message = Buffer.from(transaction.getOutput(1).script ?? []).toString('hex');
  // "omni", a simple send, number 31, and the amount.
  expect(message).toBe(`6a14${'6f6d6e69'}${'00000000'}${'0000001f'}${'00000002ce3c6880'}`);
});

// The first row fails by its purpose alone and the last by its recipient alone; the taproot row
// has both a new purpose and a taproot key.
test.each([
  ['the keys of other purposes', P2WPKH, 84, OLD],
  ['its own taproot address', P2TR, 86, OLD],
  ['a taproot recipient', P2SH_P2WPKH, 44, TAPROOT],
])(
  'firmware without taproot asks for its update when it comes to %s',
  async (_, scriptType, purposeIndex, address) => {
    const { request } = openCard('Uvo', 331);
    const payment = {
      scriptType,
      inputs: [{ addressIndex: 0, purposeIndex, preTxHash: 'ab'.repeat(32), preIndex: 0, preValue: 5000n }],
      output: { address, value: 4000n },
    };
    await expect(new UtxoCoin(BITCOIN).signTransaction({ ...request, ...payment })).rejects.toThrow(
      'Please update to 332',
    );
  },
);
