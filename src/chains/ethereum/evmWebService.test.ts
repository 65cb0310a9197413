/*
 * Checks how backend replies become transaction parameters: units, rounding, the query that is
 * sent, and the errors for incomplete replies. Each test first sets the reply of the mocked
 * `getTxParams`, then calls a service made for one chain ID.
 */
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getTxParams, type TxParamsQuery } from '@/services/backend/transactionParameters';
import { TxType } from '@/services/backend/txType.table';
import { isUnanswered } from '@/services/http/unanswered';
import { EvmWebService } from './evmWebService';

vi.mock('@/services/backend/transactionParameters', { spy: true });

/**
 * The reply is filed under whatever symbol the query names, so one helper serves coins and tokens
 * alike.
 */
function answer(txParams: object) {
  const reply = async ({ apiSymbol }: TxParamsQuery<unknown>) => ({
    txParamInfo: { [apiSymbol]: [{ address: '0x1', txParams }] },
  });
  vi.mocked(getTxParams).mockImplementation(reply as typeof getTxParams);
}

const input = { from: '0x1', txType: TxType.transfer };

test('gas is rounded up, prices come in gwei', async () => {
  // The nonce 0 has to come out as '0': a check for truthiness would lose a new account's first
  // nonce.
  answer({ gas: 52000.01, gasPrice: '1500000000', nonce: 0 });
  const service = new EvmWebService(1);
  expect(await service.getTxParams(CoinType.ETH, input)).toEqual({
    gas: '52001',
    gasPrice: '1.5',
    nonce: '0',
    allowance: undefined,
  });
  // The price goes from wei to 1.5 gwei and back without loss.
  expect(await service.getGasPrice(CoinType.ETH, '0x1')).toBe('1500000000');
});

test('a token’s balance is requested with its contract', async () => {
  answer({ allowance: '7' });
  expect(await new EvmWebService(1).getAllowance(CoinType.ETH_USDT, '0x1', '0x2')).toBe('7');
  expect(vi.mocked(getTxParams).mock.lastCall?.[0]).toMatchObject({
    arg: { tokenId: '0xdac17f958d2ee523a2206206994597c13d831ec7', spender: '0x2' },
    txParamInfoQueryFields: '{ allowance }',
  });
});

test('without an entry for the chain, nobody has answered, and the error names the question', async () => {
  vi.mocked(getTxParams).mockResolvedValue({ txParamInfo: {} });
  const asked = new EvmWebService(1).getTxParams(CoinType.ETH, input);
  const query =
    '{"arg":{"cryptoCurrency":"ETH","addresses":"0x1","txType":"Transfer"},"apiSymbol":"ETH","txParamInfoQueryFields":"{ gas gasPrice nonce }"}';
  // The message holds neither `to` nor `spender`, because JSON leaves out undefined fields.
  await expect(asked).rejects.toThrow(`GetEvmTxParams.execute txParam not found. query: ${query}`);
  expect(isUnanswered(await asked.catch(error => error))).toBe(true);
});

test('on Optimism, allowances are read as elsewhere, and the fee has two parts', async () => {
  answer({ allowance: '7' });
  const service = new EvmWebService(10);
  expect(await service.getAllowance(CoinType.OETH_USDC, '0x1', '0x2')).toBe('7');
  // The reply lacks gas and nonce too, but `layer1Fee` is checked first and so is the one named.
  await expect(service.getTxParams(CoinType.OETH, input)).rejects.toThrow('layer1Fee not found');
});
