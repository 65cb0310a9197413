/** The send form of each coin. */
import type { ComponentType } from 'react';
import { getMainCoin, isBtcCoin, isTRC20 } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { WalletSendContainer as SendContainer } from '../WalletSendContainer';
import { BtcSendContainer } from './bitcoin';
import { XrpSendContainer } from './ripple';
import { SolSendContainer } from './solana';
import { XtzSendContainer } from './tezos';
import { TonSendContainer } from './ton';
import { Trc20SendContainer } from './tron';

/**
 * Takes the main coin first, so that a row can name it and still hold a plain check. Tokens match
 * too, because they are compared by their main coin: a token on Solana also gets SolSendContainer.
 */
const isOf = (mainCoin: CoinType) => (coinType: CoinType) => getMainCoin(coinType) === mainCoin;

/** Chains with their own additions. The first matching row is used. */
const CONTAINERS: readonly [fits: (coinType: CoinType) => boolean, container: ComponentType][] = [
  [isBtcCoin, BtcSendContainer],
  [isOf(CoinType.XRP), XrpSendContainer],
  [isOf(CoinType.SOL), SolSendContainer],
  [isOf(CoinType.TON), TonSendContainer],
  [isOf(CoinType.XTZ), XtzSendContainer],
  [isTRC20, Trc20SendContainer],
];

/**
 * A coin that fits no row, such as ETH, gets the plain form: `find` returns undefined, which
 * `?.[1]` hands on to `??`.
 */
export const findSendContainer = (coinType: CoinType): ComponentType =>
  CONTAINERS.find(([fits]) => fits(coinType))?.[1] ?? SendContainer;
