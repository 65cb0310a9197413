import { errorOf } from './texts';

export interface SystemErrorFields {
  /** Which domain failed: a two-digit code, or a text about a coin. */
  domainCode?: string;
  /** The kind of failure: "100" a failed query or network, "101" an unreadable result, "200" bad input … */
  stateCode: string;
  /** The cause; error reports are made of it. */
  error: unknown;
  /** Where in the source it failed, or the text of a query. */
  path: string;
  /** The function that failed. */
  caller: string;
  extraData?: Record<string, unknown>;
}

/** The wrapped error of failures in the backend, the card's language and the wallet core. */
export class SystemError extends Error {
  override readonly name = 'SystemError';
  domainCode?: string;
  readonly stateCode: string;
  readonly error: Error;
  readonly path: string;
  readonly caller: string;
  /** Context for a report; whoever passes the error on may add to it. */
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
