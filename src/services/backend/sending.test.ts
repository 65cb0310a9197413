/** Transactions that go out through the backend, and what it tells afterwards. */

import { hex } from '@scure/base';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { p2tr, Transaction } from '@scure/btc-signer';
import { HDNodeWallet } from 'ethers';
import { startTestServices } from 'simulators/services/testing';
import * as v from 'valibot';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { getCoinEndpoint } from './coinEndpoint';
import {
  getTxParams,
  queryEstimatedGas,
  queryTransactionFeePerByte,
  queryUTXO,
  sendTransaction,
} from './transactionParameters';
import { TxType } from './txType.table';
import { getBalances, getTransactionHistory } from './walletQueries';

/**
 * The well-known BIP-39 test phrase: eleven times the same word, and a last one that makes the
 * checksum valid.
 */
const PHRASE = `${'abandon '.repeat(11)}about`;

/**
 * Shared by all tests here and not reset between them, so a later test must not assume untouched
 * balances.
 */
let services: Awaited<ReturnType<typeof startTestServices>>;
beforeAll(async () => {
  services = await startTestServices();
});
afterAll(() => services.close());

/**
 * A missing wallet or balance becomes the text "undefined", so a comparison fails with a readable
 * difference.
 */
async function balanceOf(cryptoCurrency: string, address: string): Promise<string> {
  const [wallet] = await getBalances([{ cryptoCurrency, addresses: [address] }]);
  return String(wallet?.infoList?.[0]?.balance);
}

/**
 * Takes the first entry, so it relies on a history that lists the newest transaction first.
 * Undefined if there is none.
 */
async function latestOf(cryptoCurrency: string, address: string) {
  const [wallet] = await getTransactionHistory([{ cryptoCurrency, addresses: [address] }]);
  return wallet?.infoList?.[0]?.txs?.[0];
}

test('ether that is sent arrives, and both histories tell of it', async () => {
  const wallet = HDNodeWallet.fromPhrase(PHRASE, '', "m/44'/60'/0'/0/1");
  const to = '0x1111111111111111111111111111111111111111';
  const tx = { from: wallet.address, to, amount: '0.25' };
  const { gas, gasPrice, nonce } = await queryEstimatedGas({
    type: TxType.transfer,
    coinSymbol: 'ETH',
    coinType: CoinType.ETH,
    tx,
  });
  // The value is in wei: 0.25 × 10^18 must match the amount of the estimate above. The nonce
  // arrives as text, and the gas price may be missing, hence the conversions.
  const signedTx = await wallet.signTransaction({
    to,
    value: 250_000_000_000_000_000n,
    chainId: 1,
    gasLimit: gas,
    gasPrice: BigInt(gasPrice ?? 0) * 2n,
    nonce: Number(nonce),
  });
  const txId = await sendTransaction({ coinSymbol: 'ETH', fromAddress: wallet.address, signedTx });
  // An exact amount, which holds only as long as nothing else pays this address.
  expect(await balanceOf('ETH', to)).toBe('0.25');
  expect(await latestOf('ETH', to)).toMatchObject({ txId, type: 'RECEIVE', amount: '0.25', confirmation: 1 });
  expect(await latestOf('ETH', wallet.address)).toMatchObject({ txId, type: 'SEND' });
  // The same signed bytes again: their nonce is used up, so the second attempt must be refused.
  // Either wording of the refusal will do.
  await expect(sendTransaction({ coinSymbol: 'ETH', fromAddress: wallet.address, signedTx })).rejects.toThrow(
    /nonce|already/,
  );
});

test('bitcoin is sent out of the outputs that the backend names, and only once', async () => {
  // The path follows BIP-86, for taproot addresses with a single key.
  const key = HDKey.fromMasterSeed(mnemonicToSeedSync(PHRASE)).derive("m/86'/0'/0'/0/1");
  // A compressed public key has 33 bytes. Taproot wants only the 32 bytes of the x coordinate, so
  // the leading parity byte is cut off.
  const payment = p2tr((key.publicKey ?? new Uint8Array()).slice(1));
  const from = payment.address ?? '';
  const to = '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf';
  const utxos = await queryUTXO({ type: TxType.transfer, coinSymbol: 'BTC', tx: { from: [from] } });
  // Amounts come in bitcoin. Multiplying by 1e8 can leave a fraction in floating point, and BigInt
  // throws on fractions, so the product is rounded first.
  const satoshis = utxos.map(({ amount }) => BigInt(Math.round(Number(amount) * 1e8)));
  const sum = satoshis.reduce((a, b) => a + b, 0n);
  const perByte = Number(await queryTransactionFeePerByte({ type: TxType.transfer, coinSymbol: 'BTC' }));
  // Every call spends all the same outputs, so two transactions built here conflict, and at most
  // one can take effect. They differ only in the fee.
  const build = (fee: bigint) => {
    const transaction = new Transaction();
    for (const [index, { txid, vout, scriptPubKey }] of utxos.entries()) {
      // A sequence below 0xfffffffe marks the transaction as replaceable (BIP-125), which the
      // second half of the test needs. Taproot signatures also cover the amount and script of the
      // spent output, hence witnessUtxo.
      transaction.addInput({
        txid,
        index: vout,
        witnessUtxo: { amount: satoshis[index] ?? 0n, script: hex.decode(scriptPubKey) },
        tapInternalKey: payment.tapInternalKey,
        sequence: 0xfffffffd,
      });
    }
    // 100,000 satoshis are the 0.001 BTC that the checks below expect.
    transaction.addOutputAddress(to, 100_000n);
    // The rest returns to the sender. The fee isn't stated anywhere: it is what the outputs leave
    // over. With a sum of 1,000,000 and a fee of 600, 899,400 come back.
    transaction.addOutputAddress(from, sum - 100_000n - fee);
    transaction.sign(key.privateKey ?? new Uint8Array());
    // Must follow the signing and precede the reading of ID and hex, which describe the final
    // transaction.
    transaction.finalize();
    return { txId: transaction.id, signedTx: transaction.hex };
  };
  // Read before sending, because the checks compare with what the recipient already had.
  const before = Number(await balanceOf('BTC', to));
  // Rounded up to whole satoshis, as the rate may have a fraction: 2.5 per byte gives 750.
  const fee = BigInt(Math.ceil(300 * perByte));
  const first = build(fee);
  const send = ({ signedTx }: { signedTx: string }) =>
    sendTransaction({ coinSymbol: 'BTC', fromAddress: from, signedTx });
  // The backend must answer with the ID that was computed locally.
  expect(await send(first)).toBe(first.txId);
  expect(Number(await balanceOf('BTC', to))).toBeCloseTo(before + 0.001, 8);
  // The amount leaves out the change, although that is an output too. No block holds the
  // transaction yet, so it has no confirmation.
  expect(await latestOf('BTC', from)).toMatchObject({
    txId: first.txId,
    type: 'SEND',
    amount: '0.001',
    confirmation: 0,
  });

  // Spends the same outputs for one satoshi less than the waiting transaction, so it can't replace
  // it.
  await expect(send(build(fee - 1n))).rejects.toThrow('insufficient fee');
  // Twice the fee is enough to replace the first transaction. The recipient must then have gained
  // 0.001 once, not 0.002.
  const better = build(fee * 2n);
  await send(better);
  expect(await latestOf('BTC', from)).toMatchObject({ txId: better.txId });
  expect(Number(await balanceOf('BTC', to))).toBeCloseTo(before + 0.001, 8);
});

test('tests can fund an address', async () => {
  await services.fund({ chain: 'TRX', address: 'TNewAddress', amount: '12.5' });
  await services.fund({ chain: 'BASE', address: `0x${'2'.repeat(40)}`, amount: '0.1' });
  expect([await balanceOf('TRX', 'TNewAddress'), await balanceOf('BASE', `0x${'2'.repeat(40)}`)]).toEqual([
    '12.5',
    '0.1',
  ]);
});

test('a selection of fields comes back under the chain’s symbol', async () => {
  const { txParamInfo, fee } = await getTxParams({
    params: v.object({ sequence: v.number() }),
    arg: {
      cryptoCurrency: 'XRP',
      txType: TxType.transfer,
      addresses: ['rHsMGQEkVNJmpGWs8XUBoTBiAAbwxZN5v3'],
    },
    apiSymbol: 'XRP',
    txParamInfoQueryFields: '{ sequence }',
  });
  // 12 drops, at a million drops to one XRP.
  expect(fee?.value).toBe('0.000012');
  expect(txParamInfo.XRP?.[0]?.txParams).toEqual({ sequence: expect.any(Number) });
  // Only the symbol inside `arg` is unknown, and the backend's own complaint about it must show up
  // in the message.
  const unknown = { cryptoCurrency: 'XYZ', txType: TxType.transfer, addresses: [] };
  await expect(getTxParams({ params: v.unknown(), arg: unknown, apiSymbol: 'XRP' })).rejects.toThrow(
    'Marovel API - getTxParams >>> error:GqlErrors: Unsupported coin/token: XYZ',
  );
});

test('chain parameters without a price are read', async () => {
  // Both parts of the fee are null, which must not make the schema reject the parameters beside
  // it.
  const getTxParamsAnswer = { fee: { value: null, type: null }, txParamInfo: { BTC: [{ txParams: 1 }] } };
  const reply = { status: 200, headers: {}, data: { data: { getTxParams: getTxParamsAnswer } } };
  // Replaces a single call. After it, the spy passes requests on to the simulated backend again,
  // which later tests need.
  vi.spyOn(getCoinEndpoint(), 'post').mockResolvedValueOnce(reply as never);
  const arg = { cryptoCurrency: 'BTC', txType: TxType.transfer, addresses: [] };
  const { txParamInfo } = await getTxParams({ params: v.number(), arg, apiSymbol: 'BTC' });
  expect(txParamInfo.BTC?.[0]?.txParams).toBe(1);
});

test('a history that could not be read is not an empty one', async () => {
  // The wallet is null and the reason stands in `errors`. Returning an empty history here would
  // look like an address that was never used.
  const reply = { data: { getWallets: [null] }, errors: [{ message: 'no node' }] };
  vi.spyOn(getCoinEndpoint(), 'post').mockResolvedValueOnce({ data: reply, headers: {} } as never);
  await expect(getTransactionHistory([{ cryptoCurrency: 'BTC', addresses: ['bc1'] }])).rejects.toThrow(
    'no node',
  );
});

test('the nonce is read without a gas estimate', async () => {
  // Gas and price are null, yet the answer must be accepted. The nonce is a number here and comes
  // out as text.
  const txParamInfo = { ETC: [{ txParams: { gas: null, gasPrice: null, nonce: 7 } }] };
  const reply = { data: { getTxParams: { txParamInfo } } };
  vi.spyOn(getCoinEndpoint(), 'post').mockResolvedValueOnce({ data: reply, headers: {} } as never);
  const question = { type: TxType.transfer, tx: { from: '0x1' }, coinSymbol: 'ETC', coinType: CoinType.ETC };
  expect(await queryEstimatedGas(question)).toMatchObject({ nonce: '7' });
});

test('an address without outputs has an empty list, and a failed request none', async () => {
  // Asked twice with the same input: first the simulated backend answers, then the prepared
  // failure.
  const ask = () =>
    queryUTXO({
      type: TxType.transfer,
      coinSymbol: 'LTC',
      tx: { from: ['LKzTMsX4SPZuU6cW6wEArfQieRMqNfjdzH'] },
    });
  expect(await ask()).toEqual([]);
  const path = ['getTxParams', 'txParamInfo', 'LTC', 0, 'txParams'];
  const data = { getTxParams: { txParamInfo: { LTC: [{ txParams: null }] } } };
  // The HTTP status is 200, so only the error list tells this apart from an answer without
  // outputs.
  await services.fail({
    path: '/api',
    status: 200,
    body: { data, errors: [{ message: 'node down', path }] },
  });
  // The rejection wraps the original error in its `error` property, so the message is looked up
  // there.
  await expect(ask()).rejects.toMatchObject({ error: expect.objectContaining({ message: 'node down' }) });
});
