export interface SystemErrorFields {
  code: string;
  msg: string;
  /** What went wrong underneath. */
  ex?: unknown;
  src?: string;
  caller?: string;
}

/** The error of everything that concerns an M card and the application's own keys. */
export class SystemError extends Error implements SystemErrorFields {
  override readonly name = 'SystemError';
  readonly code: string;
  readonly msg: string;
  readonly ex?: unknown;
  readonly src?: string;
  readonly caller?: string;

  constructor({ code, msg, ex, src, caller }: SystemErrorFields) {
    // A caller recognises some failures by how the text ends, so the cause stands last.
    const cause = ex instanceof Error ? ex.message : ex;
    super(cause ? `${msg} ${cause}` : msg);
    this.code = code;
    this.msg = msg;
    this.ex = ex;
    this.src = src;
    this.caller = caller;
  }
}

/** The keychain can't be read now, as on a locked phone. Nothing is wrong with the card or its pairing. */
export class KeysUnreadableError extends SystemError {}

/** Early firmware has made the card's wallet badly. The card itself is well: it can be reset. */
export class BadWalletError extends SystemError {}
