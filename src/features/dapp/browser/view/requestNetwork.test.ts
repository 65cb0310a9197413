/*
 * Checks that a request for chain 1 is refused with code 4902, whatever node URL it brings.
 */
import { expect, test } from 'vitest';
import { requestNetwork } from './requestNetwork';

test('a page can’t bring another node for a chain that the wallet has', async () => {
  const network = { networkName: 'Mine', chainId: '1', rpcUrl: 'https://node.example', symbol: 'ETH' };
  await expect(requestNetwork(network)).rejects.toMatchObject({ code: 4902 });
});
