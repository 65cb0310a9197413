import { expect, test } from 'vitest';
import { COIN_MAP, isChainOf } from '@/coins/coinConfig';
import { isEvm } from '@/coins/coinType';
import { isDeprecatedCoin } from '@/coins/deprecation';
import { QDFlowType } from '@/utils/cardId';
import { hasWallet } from './walletFactory';

test.each(Object.values(QDFlowType))('%s offers each coin exactly where it can sign for it', flow => {
  // The M card signs for all networks like Ethereum, but only knows the names of some.
  const isCompared = (coinType: string) =>
    !isDeprecatedCoin(coinType) && !(flow === QDFlowType.QDMFlow && isEvm(coinType));
  const coins = Object.values(COIN_MAP).filter(({ coinType }) => isCompared(coinType));
  const offered = coins.filter(coin => isChainOf(flow, coin)).map(({ name }) => name);
  expect(coins.filter(({ coinType }) => hasWallet(coinType, flow)).map(({ name }) => name)).toEqual(offered);
});
