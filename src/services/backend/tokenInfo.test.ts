/*
 * Checks how token details are found, against simulated services that are started once and reset
 * before each test. Backend lookups go through the address check of the chain access, so that has
 * to be provided before the first test. The last test leaves the backend aside: it registers a
 * custom network and reads the token's contract through a node.
 */
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { TokenInfoNetwork } from '@/coins/backendSymbols.table';
import { prepareDatabase } from '@/platform/database';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import { getNodeProxyUrl } from '@/services/nodes/nodeProxyFetcher';
import { getCustomEvmTokenInfo, getSingleTokenInfo, getTokenInfos } from './tokenInfo';

const USDT = '0xdac17f958d2ee523a2206206994597c13d831ec7';
let services: Awaited<ReturnType<typeof startTestServices>>;

beforeAll(async () => {
  services = await startTestServices();
  provideChainAccess(chainAccess);
  await prepareDatabase();
});
// Also clears what a test has left behind, so that the list of requests can be compared with an
// empty one.
beforeEach(() => services.reset());
afterAll(() => services.close());

test('a token is found on the networks that know it', async () => {
  expect(await getTokenInfos({ address: USDT })).toEqual([
    { tokenName: 'Tether USD', symbol: 'USDT', decimals: '6', base64Icon: '', network: 'ETH' },
  ]);
});

test('no request is sent for an invalid token address', async () => {
  // An Ethereum address can't be one of TRX, so the lookup ends at the address check, before the
  // request.
  await expect(getSingleTokenInfo({ address: USDT, network: TokenInfoNetwork.TRX })).rejects.toThrow(
    `Marovel API - getSingleTokenInfo >>> ${USDT} is not available for TRX.`,
  );
  expect(await services.requests()).toEqual([]);
  // Well formed, but no token is there: the request is sent and finds nothing.
  await expect(getSingleTokenInfo({ address: `0x${'1'.repeat(40)}`, network: 'ETH' })).rejects.toThrow(
    'Marovel API - querySingleTokenInfo >>> ETH tokeInfo is not available.',
  );
});

test('on a custom network, the token’s contract is read directly', async () => {
  const coinType = 'CustomEvm=777';
  // Has to run before the network is registered below.
  await expect(getCustomEvmTokenInfo({ address: USDT, coinType })).rejects.toThrow('customEvm not found');
  // The node of chain 1 serves as the node of chain 777, so the USDT contract answers there too.
  const rpcUrl = getNodeProxyUrl(1);
  getCustomEvmService().createOrUpdate({ chainId: 777, name: 'Mine', symbol: 'ME', rpcUrl });
  expect(await getCustomEvmTokenInfo({ address: USDT, coinType })).toEqual({
    tokenName: 'Tether USD',
    symbol: 'USDT',
    decimals: '6',
    base64Icon: '',
    network: coinType,
  });
  await expect(getCustomEvmTokenInfo({ address: `0x${'1'.repeat(40)}`, coinType })).rejects.toThrow(
    'getCustomEvmTokenInfo get an error=',
  );
});
