/*
 * Exercises the L1 data fee from the oracle's answer to the amounts a user sees. A fee source
 * answers in wei for a serialized transaction, `OracleFeeService` turns that into a whole number
 * or 0, and `EthereumApiAdapter` adds margins to it. Some tests replace the source with a mock,
 * others ask a local node, to tell a network without such a fee from a node that fails. The store
 * and the provider registry are shared between tests, so a changed flag has to be cleared again.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { text } from 'node:stream/consumers';
import { Transaction } from 'ethers';
import { startAnvil } from 'simulators/services/nodes/anvil';
import { L1_ORACLE, L1_ORACLE_CODE } from 'simulators/services/nodes/evmNode';
import { expect, onTestFinished, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { FeatureKey, remoteConfigActions } from '@/state/remoteConfig';
import { store } from '@/state/store';
import { QDFlowType, WalletMode } from '@/utils/cardId';
import { BigNumber } from '@/utils/decimal';
import { EthereumApiAdapter } from './ethereumApiAdapter';
import {
  createOracleFeeSource,
  getL1DataFeeChainConfig,
  type L1FeeSource,
  OracleFeeService,
} from './l1DataFee';
import { getEvmProviderRegistry } from './provider';

const config = { mainCoinType: CoinType.OETH, symbol: 'ETH', rpcUrl: 'http://node', chainId: 10 };
/**
 * `nonce` is hexadecimal without a prefix, so '1a' is 26; the other numbers here are decimal.
 */
const fields = {
  nonce: '1a',
  gasLimit: '21000',
  toAddress: '0x00000000000000000000000000000000000000aa',
  value: '5',
  maxFeePerGas: '30',
  maxPriorityFeePerGas: '2',
};
const serviceOf = (fee: string) => {
  const fetchFeeInWei = vi.fn<L1FeeSource['fetchFeeInWei']>(async () => new BigNumber(fee));
  return { fetchFeeInWei, service: new OracleFeeService({ chargesL1DataFee: true, fetchFeeInWei }, config) };
};

test('the oracle gets the same transaction that will be sent', async () => {
  const { service, fetchFeeInWei } = serviceOf('1000.2');
  // Part of a wei is rounded up, so 1000.2 becomes 1001 and the estimate never falls below the
  // answer.
  expect(await service.estimateFeeInWei(fields)).toBe('1001');
  const asked = Transaction.from(fetchFeeInWei.mock.calls[0]?.[0]);
  expect(asked).toMatchObject({ type: 2, chainId: 10n, nonce: 26, gasLimit: 21000n, maxFeePerGas: 30n });
});

test('an excessive fee of the oracle is ignored, and reported once', async () => {
  const report = vi.spyOn(SentryWrapper, 'reportMessage');
  const { service } = serviceOf('1e18');
  expect(await service.estimateFeeInWei(fields)).toBe('0');
  expect(await service.estimateFeeInWei(fields)).toBe('0');
  expect(report).toHaveBeenCalledOnce();
});

test('the fee includes a margin above the oracle’s answer, and "Max" a larger one', () => {
  const api = new EthereumApiAdapter(QDFlowType.SWFlow, config, WalletMode.Software);
  // 10000000000000000 wei are 0.01 ETH. With a fifth on top that is 0.012, which is added to 0.1.
  expect(api.addL1DataFeeWithBuffer('0.1', '10000000000000000')).toBe('0.112');
  // Only the extra margin is held back here: 30% of 0.01 is 0.003, and 1 - 0.003 = 0.997. In the
  // next case 0.001 can't cover it, so the result stops at 0 instead of going negative.
  expect(api.reserveExtraL1FeeMargin('1', { l1FeeFromOracle: '0.01' })).toBe('0.997');
  expect(api.reserveExtraL1FeeMargin('0.001', { l1FeeFromOracle: '0.01' })).toBe('0');
});

const askAdded = (rpcUrl: string) => {
  const added = { mainCoinType: 'CustomEvm=130', symbol: 'ETH', rpcUrl, chainId: 130 };
  return new OracleFeeService(createOracleFeeSource(added), added).estimateFeeInWei(fields);
};

test('an added network is asked for such a fee, and silence is none of its answers', async () => {
  const rpcUrl = await startAnvil(130, new Date());
  expect(await askAdded(rpcUrl)).toBe('0');
  // The fresh node had no code at the oracle's address, which counts as a fee of 0. With the code
  // in place, the same node must give a real fee.
  await getEvmProviderRegistry().getOrCreateByUrl(rpcUrl).send('anvil_setCode', [L1_ORACLE, L1_ORACLE_CODE]);
  expect(Number(await askAdded(rpcUrl))).toBeGreaterThan(0);
  // Nothing answers here. A 0 would pass off an unknown fee as none, so the estimate has to fail.
  await expect(askAdded('http://localhost:1')).rejects.toThrow();
});

test.each([
  [
    { code: -32014, message: 'Non Existing Contract Address: 0x420000000000000000000000000000000000000F' },
    '0',
  ],
  [{ code: -32005, message: 'Too many requests' }, undefined],
])('an added network whose node says %j has the fee %s', async (error, fee) => {
  const node = createServer(async (request, response) => {
    const { id, method } = JSON.parse(await text(request));
    // Any other method gets 0x82, which is 130, the chain ID that `askAdded` configures. Only the
    // oracle's call fails.
    response.end(
      JSON.stringify({ jsonrpc: '2.0', id, ...(method === 'eth_call' ? { error } : { result: '0x82' }) }),
    );
  }).listen(0);
  onTestFinished(() => void node.close());
  const asked = askAdded(`http://localhost:${(node.address() as AddressInfo).port}`);
  // '0' is a non-empty string and therefore truthy; only `undefined` leads to the expected
  // rejection.
  if (fee) expect(await asked).toBe(fee);
  else await expect(asked).rejects.toThrow();
});

// Entries can be plain chain IDs or objects with a `chainId`, and an unusable one such as 'x'
// doesn't spoil the rest. A list without 10, even an empty one, turns the fee off.
test.each([
  [[10, 8453], true],
  [[{ chainId: 10 }, 'x'], true],
  [[{ chainId: 8453 }], false],
  [[], false],
])('with %j from the remote configuration, Optimism has an L1 fee: %s', (value, hasFee) => {
  const set = (chains: unknown) =>
    store.dispatch(
      remoteConfigActions.featureFlagUpdated({ featureKey: FeatureKey.L1DataFeeChains, value: chains }),
    );
  set(value);
  onTestFinished(() => void set(undefined));
  expect(!!getL1DataFeeChainConfig(10)).toBe(hasFee);
});

test('the M card pays a legacy gas price, all others an EIP-1559 fee', () => {
  const feeData = { gasPrice: '20000000000', maxFeePerGas: '0x6fc23ac00', maxPriorityFeePerGas: '1' };
  const fees = [QDFlowType.QDMFlow, QDFlowType.QDUFlow].map(flow =>
    new EthereumApiAdapter(flow, config, WalletMode.Hardware).calculateFeeAmount(feeData, '21000'),
  );
  // 20 gwei × 21000 gas = 0.00042 ETH, and 0x6fc23ac00 is 30 gwei, which gives 0.00063.
  expect(fees).toEqual(['0.00042', '0.00063']);
});
