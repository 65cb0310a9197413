/** An error response of the service. */
export class Refused extends Error {
  readonly status: number;
  readonly code: string;
  readonly key?: Record<string, string>;

  constructor(status: number, code: string, message: string, key?: Record<string, string>) {
    super(message);
    this.status = status;
    this.code = code;
    this.key = key;
  }
}

/** Throws if any field of a request is missing or wrong. Each problem is named by its field. */
export function requireFields(problems: Record<string, string | false | undefined>): void {
  const found = Object.entries(problems).filter((entry): entry is [string, string] => !!entry[1]);
  if (found.length) {
    throw new Refused(
      400,
      'invalid_parameters',
      'Please resubmit the following parameters that are either missing or invalid',
      Object.fromEntries(found),
    );
  }
}
