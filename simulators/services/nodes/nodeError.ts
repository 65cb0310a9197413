/** A node's error response, with its status. */
export class NodeError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown = {},
  ) {
    super(`status ${status}`);
  }
}

/** A JSON-RPC error. Some nodes send it with an HTTP error status. */
export class RpcError extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly status = 200,
  ) {
    super(message);
  }
}
