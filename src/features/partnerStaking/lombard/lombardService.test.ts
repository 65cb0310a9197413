/** Authorises the simulated partner, which reads at the LBTC contract what a signature has to say. */
import { beforeAll, expect, test } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { EthDataType, type EvmRawData } from '@/chains/ethereum/evmRawData';
import { getEthersProvider } from '@/chains/ethereum/provider';
import { openTestWallets, PHONE } from '@/chains/testing';
import { CoinType } from '@/coins/coinType.table';
import { getLombardClient } from '@/services/lombard/lombardClient';
import { expectLbtc, findLeastStake } from '@/services/lombard/lombardSources';
import { isNetworkFeeSignatureExpired } from '@/services/lombard/records';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import type { BigNumber } from '@/utils/decimal';

const wallets = openTestWallets();
// Hands the app's chain access to the services before any test runs, since both tests rely on the
// contract.
beforeAll(() => provideChainAccess(chainAccess));

test('the partner takes the approval of its fee, also when its reply to the first one was lost', async () => {
  const client = getLombardClient();
  const { address } = await wallets.open(PHONE, CoinType.ETH);
  const { mintingFee } = await client.getMintingTerms();
  // Builds and signs a new approval on each run, so the retry goes through the entire sequence
  // again. The request names the address as both sender and receiver with an amount of 0, because
  // only the typed data is to be signed.
  async function approve() {
    const data = await client.buildNetworkFee(address, mintingFee);
    const request = {
      coinType: CoinType.ETH,
      index: 0,
      fromAddress: address,
      toAddress: address,
      amount: '0',
    };
    const rawData: EvmRawData = { ...request, dataType: EthDataType.TypedData, data };
    const { signed } = await wallets.sign(PHONE, rawData);
    return client.getOrGenerateDepositBtcAddress(address, signed, data);
  }
  // Drops a single reply, so the first attempt throws and the second gets through.
  await wallets.services.fail({ path: '/lombard/api/v1/address/generate', dropAnswer: true, times: 1 });
  await expect(approve()).rejects.toThrow();
  // The retry must return the same deposit address that the partner has on record for this user.
  expect(await approve()).toBe(await client.getDepositBtcAddress(address));
  expect(isNetworkFeeSignatureExpired(await client.getNetworkFeeSignature(address))).toBe(false);
});

test('the smallest stake that is taken can come back', async () => {
  const client = getLombardClient();
  const { address: from } = await wallets.open(PHONE, CoinType.ETH);
  const tokenId = client.getLbtcContractAddress();
  // One LBTC covers the amounts tried below, so a refusal can't come from an empty balance.
  await wallets.services.fund({ chain: 'ETH', tokenId, address: from, amount: '1' });
  const [minting, redeeming, ratio] = await Promise.all([
    client.getMintingTerms(),
    client.getRedeemTerms(),
    client.getExchangeRatio(),
  ]);
  const least = findLeastStake({ ...minting, ...redeeming }, ratio);
  // Follows a stake both ways: the LBTC left after the minting fee is put into a withdrawal.
  // `call` only simulates the transaction, so nothing is spent and it can be repeated from the
  // same balance.
  const comeBack = async (btc: BigNumber) => {
    const lbtc = expectLbtc(btc, minting.mintingFee, ratio).toFixed();
    return getEthersProvider(CoinType.ETH).call({
      from,
      ...(await client.buildUnstake(`5120${'ab'.repeat(32)}`, lbtc)),
    });
  };
  await comeBack(least);
  // Two satoshis less must already fail, which shows that the calculated minimum is close to the
  // real limit and not just large enough.
  await expect(comeBack(least.minus('0.00000002'))).rejects.toThrow('amount below minimum');
});
