/**
 * The maker's firmware service. It and a card prove to each other that they know the same key; both sides of that
 * travel as card commands in signed tokens, and the application only carries them.
 */
import { equalBytes } from '@noble/ciphers/utils.js';
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, concatBytes, hexToBytes, randomBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64urlnopad } from '@scure/base';
import { platformInstructions } from './commandNames';
import { proofOf } from './commands/platform';
import { simulatedOtaApiSecret, simulatedOtaVerificationKey } from './keys';

export interface ServiceAnswer {
  status: number;
  body: unknown;
}

const encode = (record: object) => base64urlnopad.encode(utf8ToBytes(JSON.stringify(record)));

/** The third part of a JSON Web Token that is signed with HS256. */
const signatureOf = (signed: string, secret: string) =>
  base64urlnopad.encode(hmac(sha256, utf8ToBytes(secret), utf8ToBytes(signed)));

function makeToken(claims: object): string {
  const signed = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${signed}.${signatureOf(signed, simulatedOtaVerificationKey)}`;
}

interface Claims {
  qdid: string;
  /** The card's response to the first command. */
  cryptogram?: string;
  /** When the request was made and until when it counts, in seconds. */
  iat: number;
  exp: number;
}

/** The claims of a request, if the application signed them. */
function readRequest(body: unknown): Claims | undefined {
  const { keyNum, payload } = (body ?? {}) as { keyNum?: unknown; payload?: unknown };
  if (keyNum !== '1' || typeof payload !== 'string') return undefined;
  const [head, claims = '', signature] = payload.split('.');
  if (signature !== signatureOf(`${head}.${claims}`, simulatedOtaApiSecret)) return undefined;
  return JSON.parse(new TextDecoder().decode(base64urlnopad.decode(claims))) as Claims;
}

const refuse = (status: number, message: string): ServiceAnswer => ({ status, body: { error: { message } } });

const command = (INS: string, data: Uint8Array): ServiceAnswer => ({
  status: 200,
  body: { cryptogram: makeToken({ CLA: '80', INS, P1: '00', P2: '00', packets: bytesToHex(data) }) },
});

/** Answers a request by its path and decoded body. */
export type FirmwareService = (path: string, body: unknown) => ServiceAnswer;

export function createFirmwareService(): FirmwareService {
  const challenges = new Map<string, Uint8Array>();
  const { INITIALIZE_UPDATE, EXTERNAL_AUTHENTICATE } = platformInstructions;

  const steps: Record<string, (claims: Claims) => ServiceAnswer> = {
    '/ota/api/challenge'({ qdid }) {
      const challenge = randomBytes(8);
      challenges.set(qdid, challenge);
      return command(INITIALIZE_UPDATE, challenge);
    },
    '/ota/api/cryptogram'({ qdid, cryptogram = '' }) {
      const own = challenges.get(qdid);
      challenges.delete(qdid);
      const answer = hexToBytes(cryptogram);
      if (!own || answer.length !== 24) return refuse(405, 'no card has answered');
      const both = concatBytes(own, answer.subarray(0, 8));
      if (!equalBytes(answer.subarray(8), proofOf('card', both)))
        return refuse(405, 'not a card of the maker');
      return command(EXTERNAL_AUTHENTICATE, proofOf('service', both));
    },
  };

  return (path, body) => {
    const step = steps[path];
    if (!step) return refuse(404, `nothing at ${path}`);
    const claims = readRequest(body);
    if (!claims?.qdid) return refuse(401, 'the token is not signed');
    const now = Date.now() / 1000;
    const isValid = claims.iat <= now + 60 && claims.exp > now;
    return isValid ? step(claims) : refuse(401, 'the token has no time, or has expired');
  };
}

/** Wraps the service in a function like `fetch`, for use without a server. */
export function fetchFrom(service: FirmwareService) {
  return async (url: string, { body }: { body: string }): Promise<Response> => {
    const answer = service(new URL(url).pathname, JSON.parse(body));
    const headers = { Date: new Date(Date.now()).toUTCString() };
    return new Response(JSON.stringify(answer.body), { status: answer.status, headers });
  };
}
