/** What a node answers with another status than 200. */
export class NodeError extends Error {
  constructor(
    readonly status: number,
    readonly body: unknown = {},
  ) {
    super(`status ${status}`);
  }
}
