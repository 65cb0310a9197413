/*
 * Checks the reading of scan replies, the phishing lists and the token check. The mapper tests
 * pass prepared replies through readAnswer and the mapper, without any request. The others talk to
 * simulated services, which are started once for all tests and reset before each one. Detectors
 * live in module variables and keep their lists, so each phishing test first calls
 * initPhishingDetector to begin with empty ones.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WalletMode } from '@/utils/cardId';
import { readAnswer } from '@/utils/schema';
import { MINUTE } from '@/utils/time';
import { BlockaidService, initBlockaidSevice } from './blockaidService';
import { BlockaidServiceMapper, scanReply } from './blockaidServiceMapper';
import { getPhishingDetector, initPhishingDetector } from './phishingDetector';
import { getTokenDetector, initTokenDetector } from './tokenDetector';

let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
});
// Several tests count requests from zero or prepare failures, so nothing may remain from the test
// before.
beforeEach(() => services.reset());
afterAll(() => services.close());

const nft = { symbol: 'Ticket', address: '0xAB' };

/** What the service may answer, and what becomes of it: `Error` for an answer that can't be believed. */
test.each<[string, unknown, string[] | ErrorConstructor]>([
  [
    'a coin that comes in parts',
    {
      asset: { type: 'NATIVE', symbol: 'ETH', decimals: 18 },
      in: [{ raw_value: '1000000000000000000' }, { raw_value: '500000000000000000' }],
    },
    ['1.5 ETH'],
  ],
  [
    'one NFT for another',
    { asset: { type: 'ERC721', ...nft }, in: [{ token_id: 7 }], out: [{ token_id: 8 }] },
    ['1 Ticket 7', '-1 Ticket 8'],
  ],
  [
    'an NFT with a long ID',
    {
      asset: { type: 'ERC721', ...nft },
      in: [{ token_id: '0x14c0' }, { token_id: `0x${'f'.repeat(64)}` }, { token_id: 1.15e77 }],
    },
    ['1 Ticket 5312', `1 Ticket ${2n ** 256n - 1n}`, '1 Ticket'],
  ],
  [
    'several of one NFT',
    { asset: { type: 'ERC1155', ...nft }, out: [{ token_id: '3', value: '0xa' }] },
    ['-10 Ticket 3'],
  ],
  ['what is no asset', { asset: { type: 'NONERC' } }, []],
  ['an asset of a kind that nobody knows', { asset: { type: 'ERC9999' } }, Error],
  [
    'an amount that is none',
    { asset: { type: 'ERC20', decimals: 6 }, in: [{ raw_value: '1e999999999' }] },
    Error,
  ],
  ['an amount below nothing', { asset: { type: 'ERC20', decimals: 6 }, out: [{ raw_value: '-5' }] }, Error],
  [
    'a name that turns what stands around it',
    { asset: { type: 'ERC20', symbol: '\u202eCDSU', decimals: 0 }, in: [{ raw_value: 5 }] },
    ['5 [U+202E]CDSU'],
  ],
])('reads %s', (_name, diff, expected) => {
  const answer = { simulation: { account_summary: { assets_diffs: [diff] } } };
  // Reading is wrapped in a function so that toThrow can catch errors from both steps. The type
  // ERC9999, for example, passes the schema and fails only in the mapper.
  const read = () => {
    const reply = readAnswer(scanReply, answer, 'the simulation');
    return BlockaidServiceMapper.mapSimulateTxResponse(reply).assetChanges;
  };
  // Error is itself a function, which tells it apart from a list of expected texts. Those join
  // amount, symbol and NFT ID, leaving out an absent ID.
  if (typeof expected === 'function') expect(read).toThrow(expected);
  else
    expect(
      read()?.map(({ amount, symbol, nftId }) => [amount, symbol, nftId].filter(Boolean).join(' ')),
    ).toEqual(expected);
});

test('an asset of somebody else that can’t be read hides nothing of what the signer pays', () => {
  const usdt = { type: 'ERC20', symbol: 'USDT', decimals: 6 };
  const sent = { asset: usdt, out: [{ raw_value: '900000000' }] };
  const received = { asset: usdt, in: [{ raw_value: '900000000' }] };
  // The two bad addresses fail at different steps. The type ERC9999 passes the schema, so
  // mapTxAssetChangesMap drops 0xB2 along with its readable USDT. The decimals of -1 already fail
  // the schema, so 0xC3 is gone before the mapper runs.
  const simulation = {
    account_summary: { assets_diffs: [sent] },
    assets_diffs: {
      '0xA1': [sent],
      '0xB2': [received, { asset: { type: 'ERC9999' } }],
      '0xC3': [{ asset: { type: 'ERC20', decimals: -1 } }],
    },
  };
  const { assetChanges, assetChangesMap } = BlockaidServiceMapper.mapSimulateTxResponse(
    readAnswer(scanReply, { simulation }, 'the simulation'),
  );
  // 900000000 units with 6 decimals are 900, negative because they leave the account.
  expect(assetChanges).toMatchObject([{ symbol: 'USDT', amount: '-900' }]);
  expect(Object.keys(assetChangesMap)).toEqual(['0xa1']);
});

test('a known scammer’s address is reported, whatever else the service says', () => {
  // The number 5 would be an invalid count for an ERC-1155 token, but is ignored for ERC-20. The
  // null values must be replaced by their defaults instead of failing the reply.
  const diffs = [
    { asset: { type: 'ERC20', symbol: 'USDC', decimals: 6 }, out: [{ raw_value: '5000000', value: 5 }] },
    { asset: { type: 'ERC721', decimals: null, ...nft }, in: null, out: [{ token_id: 7, raw_value: null }] },
  ];
  // There is no result type here: the classification alone must be enough for a finding.
  const answer = {
    validation: { classification: 'known_malicious' },
    simulation: { error: null, account_summary: { assets_diffs: diffs }, assets_diffs: null },
  };
  const outcome = BlockaidServiceMapper.mapSimulateTxResponse(
    readAnswer(scanReply, answer, 'the simulation'),
  );
  expect(outcome.riskInfo).toEqual({ hasMaliciousAddress: true });
  expect(outcome.assetChanges.map(({ amount }) => amount)).toEqual(['-5', '-1']);
});

/** The values come from the service's public examples. */
test('unusual spellings in the service’s replies are read', () => {
  // The raw value is 10^15 wei in hexadecimal, which 18 decimals turn into 0.001. The value beside
  // it is a plain number and the other extra fields aren't in the schema, yet none of them may
  // cause an error.
  const diffs = [
    {
      asset: { type: 'NATIVE', chain_name: 'ETH', decimals: 18, chain_id: 1 },
      asset_type: 'NATIVE',
      in: [],
      out: [{ raw_value: '0x38d7ea4c68000', value: 0.001, summary: 'Sent 0.001 ETH' }],
    },
  ];
  const read = (validation: object) =>
    BlockaidServiceMapper.mapSimulateTxResponse(
      readAnswer(
        scanReply,
        { validation, simulation: { account_summary: { assets_diffs: diffs } } },
        'the simulation',
      ),
    );
  // The reason isn't read and there is no classification, so the finding rests on the result type
  // alone.
  const stolen = read({ status: 'Success', result_type: 'Malicious', reason: 'seaport_farming' });
  expect(stolen.assetChanges.map(({ amount }) => amount)).toEqual(['-0.001']);
  expect(stolen.riskInfo).toEqual({ hasMaliciousAddress: true });
  const risks = (classification: string, result_type: string) =>
    read({ classification, result_type }).riskInfo;
  expect(risks('', 'Malicious')).toEqual({ hasMaliciousAddress: true });
  expect(risks('losing_trade', 'Malicious')).toEqual({ isLosingTrade: true });
  // Undefined means unchecked and {} means that nothing was found. Mixing them up would present a
  // bare warning as a good result.
  expect([risks('', 'Warning'), risks('', 'Error'), risks('', 'Benign')]).toEqual([undefined, undefined, {}]);
});

test('a site is found by its name, with and without "www.", and by a listed one above it, unless the list excepts it', async () => {
  initPhishingDetector();
  // Whole labels are compared, so "get-free-coins" doesn't match "free-coins". An exception covers
  // what lies below it, as for "en.docs". The bare "example" is false although listed sites end in
  // it, and text that can't be parsed as a URL is false without a lookup.
  const urls = {
    'free-coins.example': true,
    'https://www.free-coins.example/claim?now': true,
    'http://FREE-coins.example': true,
    'https://free-coins.example./claim': true,
    'https://dexter-rewards.example': true,
    'https://claim.blog.free-coins.example': true,
    'https://docs.free-coins.example': false,
    'https://en.docs.free-coins.example': false,
    'https://get-free-coins.example': false,
    'https://example': false,
    'no address at all': false,
  };
  const found = await Promise.all(
    Object.keys(urls).map(async url => [url, await getPhishingDetector().detectPhishingByUrl(url)]),
  );
  expect(Object.fromEntries(found)).toEqual(urls);
});

test('lists of scam sites are fetched once for all who ask, again after ten minutes, and one of them is enough', async () => {
  initPhishingDetector();
  const ask = () => getPhishingDetector().detectPhishingByUrl('thief.example');
  const count = async () => (await services.requests('/lists')).length;
  const start = Date.now();
  // With a fixed clock, the age of the lists is exactly what the test sets, however long the
  // requests take.
  const clock = vi.spyOn(Date, 'now').mockReturnValue(start);
  expect(await Promise.all([ask(), ask(), ask()])).toEqual([false, false, false]);
  clock.mockReturnValue(start + 5 * MINUTE);
  await ask();
  // There are two lists and each was downloaded once, although four questions were asked: three at
  // the same time and one after five minutes.
  expect(await count()).toBe(2);
  await services.fail({ path: '/lists/MetaMask', status: 503 });
  // The null entry must be skipped without losing the site beside it.
  await services.fail({ path: '/lists', status: 200, body: { blacklist: [null, 'thief.example'] } });
  clock.mockReturnValue(start + 11 * MINUTE);
  expect(await ask()).toBe(true);
  // After eleven minutes both lists are requested again, and the failed request counts too.
  expect(await count()).toBe(4);
  clock.mockRestore();
});

test.each([
  ['can’t be fetched', { status: 503 }, true],
  ['doesn’t come', { delay: 20_000 }, true],
  ['comes late, without it', { delay: 500, status: 200, body: { blacklist: [] } }, false],
])('a site that the old list has, while the new one %s', async (_, answer, isListed) => {
  initPhishingDetector();
  const ask = () => getPhishingDetector().detectPhishingByUrl('thief.example');
  const listed = { path: '/lists', status: 200, body: { blacklist: ['thief.example'] } };
  await services.fail(listed);
  expect(await ask()).toBe(true);
  // This removes the prepared list from the simulator only. The detector still holds it in memory,
  // which is what the rest of the test relies on.
  await services.reset();
  await services.fail({ path: '/lists', ...answer });
  const clock = vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 11 * MINUTE);
  // A listed site waits up to two seconds for the new list. An error, or a delay of 20 seconds,
  // leaves the old list in force. A delay of half a second is within the limit, so the new, empty
  // list clears the site.
  expect(await ask()).toBe(isListed);
  clock.mockRestore();
});

test('a silent list of scam sites holds up none of the others', async () => {
  initPhishingDetector();
  // The delay is far longer than the test should take: the answer must come from the other list
  // while this one is still pending.
  await services.fail({ path: '/lists/MetaMask', delay: 20_000 });
  await services.fail({ path: '/lists', status: 200, body: { blacklist: ['thief.example'] } });
  expect(await getPhishingDetector().detectPhishingByUrl('thief.example')).toBe(true);
});

test('tokens are checked for cards only, and requests are logged without their key', async () => {
  initTokenDetector(initBlockaidSevice());
  const ask = (address: string, mode = WalletMode.Hardware, chainId = 1) =>
    getTokenDetector().detectTokenRisk(chainId, address, mode);
  const malicious = '0x00000000000000000000000000000000BADC0111';
  expect(await ask(malicious, WalletMode.Software)).toEqual({});
  // For a software wallet, no request at all may leave, not even a log entry.
  expect(await services.requests()).toEqual([]);
  // The questions run one after another, because the order of the requests is compared below.
  // Three questions make four requests: the first is refused for its empty domain and repeated
  // with non_dapp, which the later ones use at once.
  expect([await ask(malicious), await ask('0x01')]).toEqual([{ isMalicious: true }, {}]);
  // On a network that the user has added: Arc.
  expect(await ask(malicious, WalletMode.Hardware, 5042)).toEqual({ isMalicious: true });
  // The service refuses an empty domain, but only once.
  expect(
    (await services.requests('/scan')).map(({ body }) => (body as { metadata: object }).metadata),
  ).toEqual([{ domain: '' }, { non_dapp: true }, { non_dapp: true }, { non_dapp: true }]);

  await services.fail({ path: '/scan', status: 403 });
  // The token check resolves with the failure inside its result, while the website check below
  // rejects.
  expect(await ask(malicious)).toMatchObject({ failure: { httpCode: 403 } });
  await expect(new BlockaidService().detectWebsiteRisk({ url: 'a' })).rejects.toMatchObject({
    httpCode: 403,
  });
  // Logs are sent in the background, so the test has to wait for them. Six are due: four for the
  // scans above and one for each of the two refused requests.
  await vi.waitFor(async () => expect(await services.requests('/cash-out/log')).toHaveLength(6), 20_000);
  const logs = await services.requests('/cash-out/log');
  expect(logs.at(-1)?.body).toMatchObject({
    service: 'apiLog',
    eventType: 'smartScan_websiteDetection',
    payload: { eventProperties: { vendor: 'Blockaid', request: { url: 'a' }, error: { httpCode: 403 } } },
  });
  // An Axios error carries the configuration of its request, headers included, so the logs of
  // failed requests must be searched as well.
  expect(JSON.stringify(logs.map(({ body }) => body))).not.toContain('simulated-scan-key');
});
