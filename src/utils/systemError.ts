import { errorOf } from './texts';

export interface SystemErrorFields {
  /** Where the error belongs: a two-digit code, or a text about a coin. */
  domainCode?: string;
  /** The kind of failure: "100" a failed query or network, "101" an unreadable result, "200" bad input … */
  stateCode: string;
  /** The original error, which is used for reports. */
  error: unknown;
  /** The file where it failed, or the text of a query. */
  path: string;
  /** The function that failed. */
  caller: string;
  extraData?: Record<string, unknown>;
}

/** Wraps errors of the backend, the card SDKs and the wallet core. */
export class SystemError extends Error {
  override readonly name = 'SystemError';
  domainCode?: string;
  readonly stateCode: string;
  readonly error: Error;
  readonly path: string;
  readonly caller: string;
  /** Details for error reports. Callers may add more. */
  readonly extraData: Record<string, unknown>;

  constructor({ domainCode, stateCode, error, path, caller, extraData = {} }: SystemErrorFields) {
    const cause = errorOf(error);
    super(cause.message);
    this.domainCode = domainCode;
    this.stateCode = stateCode;
    this.error = cause;
    this.path = path;
    this.caller = caller;
    this.extraData = extraData;
  }

  updateDomainCode(domainCode: string): void {
    this.domainCode = domainCode;
  }
}

export function createSystemError(fields: SystemErrorFields): SystemError {
  return new SystemError(fields);
}
