/**
 * A man in the middle between the services and the application. It changes one field of a response, and the test then
 * checks in the ledger what that has cost.
 */
import { GrpcTypes } from '@mysten/sui/grpc';
import { readGrpcMessage, replyWithMessage } from './nodes/grpcWeb';
import type { ServiceReply, ServiceRequest } from './server';

const NUMBER = /^-?(\d+(\.\d+)?|0x[\da-f]{1,32})$/i;

/** With as many decimals as before. */
function times(text: string, factor: number): string {
  if (/^0x/i.test(text)) return `0x${(BigInt(text) * BigInt(factor)).toString(16)}`;
  const [whole = '', fraction = ''] = text.split('.');
  const digits = String(BigInt(whole + fraction) * BigInt(factor)).padStart(fraction.length + 1, '0');
  return fraction ? `${digits.slice(0, -fraction.length)}.${digits.slice(-fraction.length)}` : digits;
}

const change = (value: unknown, toNumber: (text: string) => string, other: (text: string) => unknown) => {
  if (typeof value === 'boolean') return !value;
  const text = String(value);
  if (!NUMBER.test(text)) return other(text);
  return typeof value === 'number' ? Number(toNumber(text)) : toNumber(text);
};

export const LIES = {
  'a thousand times too much': value =>
    change(
      value,
      text => times(text, 1000),
      text => text + text,
    ),
  'a tenth less': value =>
    change(
      value,
      text => (/[.]/.test(text) ? String(Number(text) * 0.9) : String((BigInt(text) * 9n) / 10n)),
      text => text.slice(0, -2),
    ),
  zero: value => (typeof value === 'number' ? 0 : '0'),
  negative: value =>
    change(
      value,
      text => `-${text}`,
      text => `-${text}`,
    ),
  'a text': () => 'nonsense',
  nothing: () => null,
  'the answer before': (value, before) => before ?? value,
} satisfies Record<string, (value: unknown, before: unknown) => unknown>;

export interface Lie {
  /** The request's name, such as "getTxParams" or "wallet/getblock". */
  question: string;
  /** The field's path in the response: "result.value.blockhash". */
  field: string;
  says: keyof typeof LIES;
}

type Json = Record<string, unknown>;

function collect(value: unknown, path: string, into: Map<string, unknown>): void {
  if (value && typeof value === 'object') {
    for (const [name, part] of Object.entries(value)) collect(part, path ? `${path}.${name}` : name, into);
  } else into.set(path, value);
}

function put(answer: Json, path: string, value: unknown): void {
  const names = path.split('.');
  const last = names.pop() ?? '';
  const place = names.reduce<Json | undefined>((part, name) => part?.[name] as Json | undefined, answer);
  if (place && last in place) place[last] = value;
}

/** Sui's node encodes its responses as gRPC messages. */
const suiTypeOf = ({ path }: ServiceRequest) =>
  path.startsWith('/nodes/sui/')
    ? (GrpcTypes as unknown as Record<string, typeof GrpcTypes.Transaction>)[
        `${path.split('/').at(-1)}Response`
      ]
    : undefined;

function questionOf({ path, body }: ServiceRequest): string {
  const { query, method } = (typeof body === 'object' ? body : {}) as { query?: string; method?: string };
  if (query) return /\{\s*(\w+)/.exec(query)?.[1] ?? path;
  return (
    method ?? path.replace(/^\/(proxy\/web3|nodes)\/[^/]+\/(submission\/)?/, '').replace(/\/[^/]{20,}$/, '')
  );
}

export class Liar {
  /** The last two responses to each request, by field. */
  readonly #last = new Map<string, Map<string, unknown>>();
  readonly #before = new Map<string, Map<string, unknown>>();
  lie?: Lie;
  /** Whether the changed response was delivered. */
  hasLied = false;

  /** All that can be lied about. */
  get fields(): Pick<Lie, 'question' | 'field'>[] {
    return [...this.#last].flatMap(([question, fields]) =>
      [...fields.keys()].map(field => ({ question, field })),
    );
  }

  forget(): void {
    this.#last.clear();
  }

  readonly carry = (request: ServiceRequest, reply: ServiceReply): ServiceReply => {
    if (reply.status && reply.status !== 200) return reply;
    const type = suiTypeOf(request);
    // A gRPC response without a message, which is an error.
    if (type && Buffer.from(String(reply.body), 'base64')[0]) return reply;
    const text = type ? undefined : JSON.stringify(reply.body);
    if (!type && !/^[{[]/.test(text ?? '')) return reply;
    const answer = (
      type ? type.toJson(type.fromBinary(readGrpcMessage(reply.body))) : JSON.parse(text ?? '')
    ) as Json;
    const question = questionOf(request);
    const { lie } = this;
    const fields = new Map<string, unknown>();
    collect(answer, '', fields);
    if (!lie) {
      const last = this.#last.get(question);
      if (last) this.#before.set(question, last);
      this.#last.set(question, fields);
      return reply;
    }
    if (lie.question !== question || !fields.has(lie.field)) return reply;
    this.hasLied = true;
    const told = LIES[lie.says](fields.get(lie.field), this.#before.get(question)?.get(lie.field));
    put(answer, lie.field, told);
    if (!type) return { ...reply, body: answer };
    try {
      return replyWithMessage(type.toBinary(type.fromJson(answer as never)));
    } catch {
      // The changed field can't be encoded in this message type.
      return reply;
    }
  };
}
