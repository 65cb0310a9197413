/*
 * Checks the signed requests to the firmware service, the path from its reply to a command on the
 * card, and the settings of each card model. Tokens are built and verified with Node's own crypto,
 * so that a mistake in the JWT code can't cancel itself out. The service settings are shared
 * module state, which is why they are set before each test and replaced after it.
 */
import { createHmac } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { SDKError } from '../error';
import { recordingTransport } from '../testing';
import { CardType } from '../transport/transport';
import { getChallengeUrl, getCryptogramUrl, getMainAppletAid, getNewSeVersion } from './config';
import { formatAPIResponse, getAPIOption } from './service';
import { setOtaService } from './serviceUrl';

const verificationKey = 'the key of the service';
beforeEach(() => setOtaService({ url: 'https://ota.test', verificationKey }));
afterEach(() => setOtaService({ url: '' }));

const secret = 'a secret of the build';

/** A signed token, created without the code under test. */
function token(claims: object, key = verificationKey) {
  const [header, payload] = [{ alg: 'HS256' }, claims].map(part =>
    Buffer.from(JSON.stringify(part)).toString('base64url'),
  );
  return `${header}.${payload}.${createHmac('sha256', key).update(`${header}.${payload}`).digest('base64url')}`;
}

// The claims are compared as text, so their order counts too. The clock gives 1,000,999 ms, which
// is rounded down to 1000 s, and a lifetime of 86,400 s makes the expiry 87400.
test.each([
  { challengeData: undefined, claims: '{"qdid":"QDU0000001","iat":1000,"exp":87400}' },
  { challengeData: '', claims: '{"qdid":"QDU0000001","iat":1000,"exp":87400}' },
  { challengeData: 'beef', claims: '{"cryptogram":"beef","qdid":"QDU0000001","iat":1000,"exp":87400}' },
])('a request to the firmware service carries $claims, signed', async ({ challengeData, claims }) => {
  setOtaService({ url: '', now: () => 1_000_999 });
  const options = await getAPIOption({ cardId: 'QDU0000001', challengeData, apiSecret: secret });
  expect(options).toMatchObject({
    method: 'POST',
    headers: { Accept: 'application/json', 'Content-Type': 'application/json' },
  });
  const [, payload] = /^\{"keyNum":"1","payload":"([\w-]+\.[\w-]+\.[\w-]+)"\}$/.exec(options.body) ?? [];
  const [header, body, signature] = payload?.split('.') ?? [];
  expect(Buffer.from(body ?? '', 'base64url').toString()).toBe(claims);
  expect(signature).toBe(createHmac('sha256', secret).update(`${header}.${body}`).digest('base64url'));
});

test('a request to the firmware service needs an API secret', async () => {
  await expect(getAPIOption({ cardId: 'QDU0000001', apiSecret: '' })).rejects.toThrow(
    'API Secret is required',
  );
});

const command = { CLA: '80', INS: '01', P1: '02', P2: '03', packets: 'beef' };
const reply = (claims: object, key?: string) =>
  new Response(JSON.stringify({ cryptogram: token(claims, key) }));

describe('a reply of the firmware service', () => {
  // The answer is the data cafe with status word 6985. Although that isn't 9000, it must come back
  // as a result and not as an error.
  const card = () => recordingTransport(CardType.Ro, { ECHO: 'cafe6985' });

  test('is sent to the card as a command, and the card’s status word is returned', async () => {
    const transport = card();
    const result = await formatAPIResponse(transport, reply({ ...command, iat: 1 }));
    expect(result).toMatchObject({ outputData: 'cafe', statusCode: '6985' });
    expect(transport.sent).toEqual([{ name: 'ECHO', P1: '02', P2: '03', data: 'beef' }]);
  });

  // These tokens are correctly signed, so it is the check of the command that refuses them: a
  // single digit, a number in place of a string, a digit that isn't hex, half a byte, or 4590
  // bytes, too many for a frame. Members that are undefined vanish in JSON.stringify and arrive as
  // missing claims.
  test.each([
    { ...command, CLA: '8' },
    { ...command, INS: 1 },
    { ...command, P1: undefined },
    { ...command, P2: '0g' },
    { ...command, packets: undefined },
    { ...command, packets: 'bee' },
    { ...command, packets: 'ab'.repeat(4590) },
  ])('without a whole command is refused: %j', async claims => {
    const transport = card();
    await expect(formatAPIResponse(transport, reply(claims))).rejects.toBeInstanceOf(SDKError);
    expect(transport.sent).toEqual([]);
  });

  test('must be signed, if this build has a verification key', async () => {
    const transport = card();
    await formatAPIResponse(transport, reply(command));
    await expect(formatAPIResponse(transport, reply(command, 'another key'))).rejects.toThrow('signature');
    // Without a key the signature isn't compared, so the reply that was just refused now passes.
    // The card has then heard two commands, from the first and the last reply.
    setOtaService({ url: 'https://ota.test' });
    await formatAPIResponse(transport, reply(command, 'another key'));
    expect(transport.sent).toHaveLength(2);
  });

  // The last column is what is thrown: an error object, or the server's message as a JSON string,
  // quotes included. An empty message falls back to the whole body, and a body that isn't JSON is
  // kept as text. Status 201 fails although it carries a cryptogram, because only 200 is accepted.
  test.each([
    [
      405,
      '{"error":{"message":"go away"}}',
      new SDKError('formatAPIResponse', 'Mutaul Authentication Fail: 405'),
    ],
    [500, '{"error":{"message":"card \\"QDU\\" unknown"}}', '"card \\"QDU\\" unknown"'],
    [400, '{"error":{"message":""}}', '{"error":{"message":""}}'],
    [502, 'Bad gateway', '"Bad gateway"'],
    [201, '{"cryptogram":"a.b.c"}', '{"cryptogram":"a.b.c"}'],
    [200, '{}', new Error('Not a JSON Web Token')],
    [200, 'oops', new Error('Not a JSON Web Token')],
  ])('of status %i and %s fails', async (status, body, failure) => {
    const log = vi.spyOn(console, 'error');
    const transport = card();
    await expect(formatAPIResponse(transport, new Response(body, { status }))).rejects.toEqual(failure);
    expect(transport.sent).toEqual([]);
    // Looks at the latest call only, so that calls logged for earlier rows don't matter.
    if (typeof failure === 'string') expect(log).toHaveBeenLastCalledWith(`Server message ${failure}`);
  });
});

test('each card model has its own applet and firmware version, and both use one service', () => {
  const { Uvo, Ro } = CardType;
  expect([Uvo, Ro].map(getNewSeVersion)).toEqual([348, 103]);
  const names = [Uvo, Ro].map(type => Buffer.from(getMainAppletAid(type), 'hex').toString());
  expect(names).toEqual(['QuendalionUVO', 'QuendalionNOLT']);
  expect([Uvo, Ro].map(getChallengeUrl)).toEqual(Array(2).fill('https://ota.test/ota/api/challenge'));
  expect([Uvo, Ro].map(getCryptogramUrl)).toEqual(Array(2).fill('https://ota.test/ota/api/cryptogram'));
  // The cast gets a wrong value past the compiler, to reach the check at run time.
  expect(() => getNewSeVersion('uvo' as CardType)).toThrow('getOtaConfig unknown cardType: uvo');
});

test('the service is reached over HTTPS, but for tests', () => {
  setOtaService({ url: 'http://localhost:9526', verificationKey });
  expect(() => getChallengeUrl(CardType.Ro)).toThrow('HTTPS');
  setOtaService({ url: 'http://localhost:9526', verificationKey, isTesting: true });
  expect(getChallengeUrl(CardType.Ro)).toContain('http://localhost:9526/');
});
