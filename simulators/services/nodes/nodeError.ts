/** A node's error response, with its status. */
export class NodeError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown = {},
  ) {
    super(`status ${status}`);
  }
}
