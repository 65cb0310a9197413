import { commandName } from './apdu/commandName';
import type { CommandEntry } from './commands.table';

/** Bad input, a card model that lacks the command, firmware that is too old. */
export class SDKError extends Error {
  override readonly name = 'SDKError';

  constructor(
    /** The operation that failed. */
    readonly functionName: string,
    message: string,
  ) {
    super(message);
  }
}

/** A status word that the operation does not accept. */
export class APDUError extends Error {
  override readonly name = 'APDUError';

  constructor(
    readonly command: CommandEntry,
    readonly statusCode: string,
    message: string,
  ) {
    // Readers search the text for either form of the status word.
    super(`returnCode: ${statusCode}, code: ${statusCode}, command: ${commandName(command)}, ${message}`);
  }
}

/** A command or its reply was lost. */
export class TransportError extends Error {
  override readonly name = 'TransportError';

  constructor(
    readonly source: string,
    message: string,
  ) {
    super(message);
  }
}
