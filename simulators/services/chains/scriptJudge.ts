/**
 * Checks a transaction's scripts as a node does. The interpreters come from libraries that nothing else here uses, so
 * they can't share a mistake with the application.
 */
import bitcore from 'bitcore-lib';
import bitcoreCash from 'bitcore-lib-cash';

export interface SpentOutput {
  script: Uint8Array;
  amount: bigint;
}

interface CurveNumber {
  toArray(order: 'be', bytes: number): number[];
  toBuffer(this: CurveNumber, asked?: { size?: number }): Buffer;
}

/**
 * The library asks for 32 bytes of a key in a way that the numbers of its curve don't know: a leading zero was missing, and each
 * Taproot signature of such a key was refused. One address in 256 has one.
 */
const curveNumber: CurveNumber = Object.getPrototypeOf(bitcore.crypto.Point.getG().x);
const { toBuffer } = curveNumber;
curveNumber.toBuffer = function (...asked) {
  const size = asked[0]?.size;
  return size ? Buffer.from(this.toArray('be', size)) : toBuffer.apply(this, asked);
};

/** Throws a node's words for the first input that may not spend its output. */
export function judgeScripts(chain: string, hex: string, spent: readonly SpentOutput[]): void {
  const isCash = chain === 'BCH';
  const { Transaction, Script, crypto } = isCash ? bitcoreCash : bitcore;
  const { Interpreter } = Script;
  const flags =
    Interpreter.SCRIPT_VERIFY_P2SH |
    Interpreter.SCRIPT_VERIFY_STRICTENC |
    // The check for low values of s is left out for Bitcoin Cash: that library's own check crashes.
    (isCash
      ? Interpreter.SCRIPT_ENABLE_SIGHASH_FORKID
      : Interpreter.SCRIPT_VERIFY_LOW_S |
        Interpreter.SCRIPT_VERIFY_WITNESS |
        Interpreter.SCRIPT_VERIFY_TAPROOT);
  const transaction = new Transaction(hex);
  const outputs = spent.map(
    ({ script, amount }) =>
      new Transaction.Output({ satoshis: Number(amount), script: Buffer.from(script).toString('hex') }),
  );
  for (const [index, input] of transaction.inputs.entries()) input.output = outputs[index];
  for (const [index, input] of transaction.inputs.entries()) {
    const amount = Number(spent[index]?.amount);
    const value = isCash ? [crypto.BN.fromNumber(amount)] : [input.getWitnesses() ?? [], amount];
    const interpreter = new Interpreter();
    if (!interpreter.verify(input.script, outputs[index]?.script, transaction, index, flags, ...value))
      throw new Error(`mandatory-script-verify-flag-failed (input ${index}: ${interpreter.errstr})`);
  }
}
