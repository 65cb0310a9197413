import { messageOf } from '@/utils/texts';

/** A digest, and the address whose key signs it. */
export interface RoSigningRequest {
  addressIndex: number;
  /** The first level of the path; 44 when absent. */
  purpose?: number | undefined;
  /** In hex. */
  digest: string;
}

export interface RoSigningProgress {
  /** Signatures so far, including those of earlier attempts. */
  signedCount: number;
  resumedCount: number;
  totalCount: number;
  /** The duration of this attempt. */
  elapsedMillis: number;
}

/** The card was taken away too soon. Signing the same requests again resumes where it stopped. */
export class RoSigningUtxosInterruptedError extends Error {
  override readonly name = 'RoSigningUtxosInterruptedError';

  constructor(
    readonly originalError: unknown,
    readonly progress: RoSigningProgress,
  ) {
    super(messageOf(originalError));
  }
}

interface Run<Signature> {
  /** Identifies the run: the signer, and everything else that has to be equal to resume. */
  signerKind: string;
  coinType: string;
  requests: readonly RoSigningRequest[];
  signOne(request: RoSigningRequest): Promise<Signature>;
}

/** Kept in memory only. The digests cover the whole transaction: any change starts a new run. */
let unfinishedSigning: { requestSetKey: string; signatures: readonly unknown[] } | undefined;

const keyOf = ({ signerKind, coinType, requests }: Run<unknown>): string =>
  [
    signerKind,
    coinType,
    ...requests.map(({ purpose, addressIndex, digest }) => [purpose, addressIndex, digest].join('/')),
  ].join('|');

/** Collects several signatures over a link that may break at any time. */
export const RoResumableSigning = {
  async sign<Signature>(run: Run<Signature>): Promise<Signature[]> {
    const { requests, signOne } = run;
    const requestSetKey = keyOf(run);
    const resumed =
      unfinishedSigning?.requestSetKey === requestSetKey
        ? (unfinishedSigning.signatures as readonly Signature[])
        : [];
    const signatures = [...resumed];
    const totalCount = requests.length;
    if (resumed.length) console.info(`RoResumableSigning >> resume from ${resumed.length}/${totalCount}`);
    const startedAt = Date.now();
    try {
      for (const request of requests.slice(resumed.length)) signatures.push(await signOne(request));
    } catch (failure) {
      const signedCount = signatures.length;
      if (!signedCount) throw failure;
      unfinishedSigning = { requestSetKey, signatures };
      const elapsedMillis = Date.now() - startedAt;
      console.info(
        `RoResumableSigning >> interrupted at ${signedCount}/${totalCount}, elapsedMillis=${elapsedMillis}`,
      );
      throw new RoSigningUtxosInterruptedError(failure, {
        signedCount,
        resumedCount: resumed.length,
        totalCount,
        elapsedMillis,
      });
    }
    unfinishedSigning = undefined;
    return signatures;
  },

  clear(): void {
    unfinishedSigning = undefined;
  },
};
