/** The parts of these libraries that judge a transaction; they come without types. */
interface BitcoreOutput {
  script: object;
}

interface Bitcore {
  Transaction: {
    new (
      hex: string,
    ): { inputs: { script: object; output?: BitcoreOutput; getWitnesses(): Uint8Array[] | null }[] };
    /**
     * The value is a number here, so an amount held as a bigint must be converted first.
     */
    Output: new (fields: { satoshis: number; script: string }) => BitcoreOutput;
  };
  Script: {
    Interpreter: {
      /**
       * After verify() returns false, errstr holds the reason.
       */
      new (): { verify(...parameters: unknown[]): boolean; errstr: string };
      SCRIPT_VERIFY_P2SH: number;
      SCRIPT_VERIFY_STRICTENC: number;
      SCRIPT_VERIFY_LOW_S: number;
      SCRIPT_VERIFY_WITNESS: number;
      SCRIPT_VERIFY_TAPROOT: number;
      SCRIPT_ENABLE_SIGHASH_FORKID: number;
    };
  };
  crypto: { BN: { fromNumber(value: number): unknown }; Point: { getG(): { x: object } } };
}

/**
 * Declares the whole module only while this file has no import or export at its top level; one of
 * those would turn it into an extension of existing types.
 */
declare module 'bitcore-lib' {
  const bitcore: Bitcore;
  export default bitcore;
}

declare module 'bitcore-lib-cash' {
  const bitcore: Bitcore;
  export default bitcore;
}
