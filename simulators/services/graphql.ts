/** A GraphQL service. It runs the real engine over a schema, so invalid documents get real errors. */
import { buildSchema, type ExecutionResult, GraphQLError, GraphQLScalarType, graphql } from 'graphql';
import type { Refusal, Route, ServiceReply, ServiceRequest } from './server';

type Resolver = (args: never) => unknown;
export type Root = Record<string, Resolver>;

interface Operation {
  query: string;
  variables?: Record<string, unknown>;
}

export interface GraphqlService {
  path: string;
  schema: string;
  root: Root;
  /** Every request must have these headers; undefined allows any value. */
  requiredHeaders: Record<string, string | undefined>;
}

export function graphqlRoute({ path, schema: text, root, requiredHeaders }: GraphqlService): Route {
  const schema = buildSchema(text);
  // Files arrive as they are.
  const upload = schema.getType('Upload');
  if (upload instanceof GraphQLScalarType) upload.parseValue = value => value;
  let traces = 0;

  const answer = async (request: ServiceRequest): Promise<ServiceReply> => {
    for (const [name, value] of Object.entries(requiredHeaders)) {
      const given = request.headers[name];
      if (given === undefined || (value !== undefined && given !== value)) {
        return { status: 401, body: { message: `bad header: ${name}` } };
      }
    }
    const { query, variables } = await readOperation(request);
    const result = await graphql({
      schema,
      source: query,
      rootValue: withRefusals(root, request.refusals),
      variableValues: variables,
    });
    traces += 1;
    const trace = traces.toString(16).padStart(32, '0');
    return {
      status: result.data === undefined ? 400 : 200,
      headers: { 'X-Cloud-Trace-Context': `${trace}/1;o=0` },
      body: result satisfies ExecutionResult,
    };
  };
  return { method: 'POST', path, answer };
}

/** Files are sent next to the operation. Its map tells which variable each one belongs to. */
async function readOperation({ headers, body, bytes }: ServiceRequest): Promise<Operation> {
  const type = headers['content-type'] ?? '';
  if (!type.startsWith('multipart/form-data')) return body as Operation;
  const answer = new Response(new Uint8Array(bytes), { headers: { 'Content-Type': type } });
  const form = (await answer.formData()) as unknown as { get(name: string): unknown };
  const operation = JSON.parse(String(form.get('operations'))) as Operation;
  const map = JSON.parse(String(form.get('map'))) as Record<string, string[]>;
  for (const [part, places] of Object.entries(map)) {
    for (const place of places) put(operation, place.split('.'), form.get(part));
  }
  return operation;
}

function put(target: object, [key = '', ...rest]: string[], value: unknown): void {
  const fields = target as Record<string, unknown>;
  if (rest.length) put(fields[key] as object, rest, value);
  else fields[key] = value;
}

/** The fields that a test wants to fail, or only the entries of one coin or provider in them. */
function withRefusals(root: Root, refusals: Refusal[]): Root {
  const answers = { ...root };
  for (const { field, coin, message, extensions } of refusals) {
    const answer = answers[field];
    const error = new GraphQLError(message, { extensions });
    const isMeant = (entry: unknown) => {
      const { cryptoCurrency, provider } = (entry ?? {}) as { cryptoCurrency?: string; provider?: string };
      return [cryptoCurrency, provider].includes(coin);
    };
    answers[field] = async args => {
      if (!coin) throw error;
      const entries = await answer?.(args);
      return Array.isArray(entries) ? entries.map(entry => (isMeant(entry) ? error : entry)) : entries;
    };
  }
  return answers;
}
