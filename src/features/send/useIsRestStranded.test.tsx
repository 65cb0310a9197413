/** Whoever empties a wallet begins with the largest sum, and needs some of it for whatever else is there. */
import { renderHook } from '@testing-library/react';
import { beforeAll, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getTokenType, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { getDelegationRepository } from '@/database/delegations/delegationRepository';
import { StakingStatus } from '@/database/delegations/userDelegation';
import { UsdRateStatus } from '@/database/prices/coinPrice';
import { getCoinPriceRepository } from '@/database/prices/coinPriceRepository';
import { newTestWallet } from '@/database/testing';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { store } from '@/state/store';
import { WithStore } from '@/state/testing';
import { useIsRestStranded } from './useIsRestStranded';

const MINE = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
/**
 * Holdings at this address must not count for MINE, even on the same card.
 */
const OTHER = '0x6Fac4D18c912343BF86fa7049364Dd4E424Ab9C0';
const { ADA, ETH, BSC, BASE, SOL, DOT, KSM, TRX, XTZ, XRP, ETH_USDC, ETH_USDT, TRX_USDT, XRP_RLUSD, BTC86 } =
  CoinType;
const USDM = getTokenType(ADA, 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d');
const BASE_USDC = getTokenType(BASE, '0x833589fCD6eDb6E08f4c7C32D4f71b54bdA02913');

// The database has to be prepared before the prices can be saved. Once is enough, as the rows
// share them.
beforeAll(async () => {
  await prepareDatabase();
  // A rate of 1 makes amount and worth the same number, so 0.99 of a token is worth 0.99. Only
  // tokens get a price here, so the rows with stakes have to come out right without one.
  const price = { exchangeRate: '1', usdRateStatus: UsdRateStatus.HaveData, assetTags: [] };
  const tokens = [ETH_USDC, ETH_USDT, TRX_USDT, XRP_RLUSD, BASE_USDC, USDM];
  getCoinPriceRepository().createOrUpdateCoinPrices(tokens.map(coinType => ({ ...price, coinType })));
});

/**
 * The address is MINE when left out. A token is stored as a balance, and any other coin as an
 * active stake.
 */
type Held = [CoinType, amount: string, address?: string];

// A row holds a title, the coin that is emptied, the expected answer and then the holdings. The
// limit for tokens shows in two of the rows: 0.5 + 0.5 = 1 is enough to be stranded, 0.99 isn't.
test.each<[what: string, CoinType, isStranded: boolean, ...Held[]]>([
  ['tokens', ETH, true, [ETH_USDC, '1']],
  ['two tokens that are worth a dollar together', ETH, true, [ETH_USDC, '0.5'], [ETH_USDT, '0.5']],
  ['what strangers send', ETH, false, [ETH_USDC, '0.99']],
  ['tokens at another address', ETH, false, [ETH_USDC, '500', OTHER]],
  ['tokens and stakes of networks with the same address', BSC, false, [BASE_USDC, '500'], [ETH, '5']],
  ['a stake', SOL, true, [SOL, '5']],
  // Their reserve pays no fee.
  ['a stake', DOT, true, [DOT, '5']],
  ['a stake', KSM, true, [KSM, '5']],
  // What stays with them there is too little to send them.
  ['tokens', ADA, true, [USDM, '5']],
  ['Bitcoin that was staked from there', ETH, true, [BTC86, '0.1']],
  ['a stake at another address', ETH, false, [ETH, '5', OTHER]],
  // Its tokens can pay their own fees.
  ['tokens', TRX, false, [TRX_USDT, '500']],
  // What is delegated can be sent.
  ['a stake', XTZ, false, [XTZ, '5']],
  // The reserve that stays there pays fees.
  ['tokens', XRP, false, [XRP_RLUSD, '500']],
])('%s beside everything of %s: %s', (what, coinType, isStranded, ...held) => {
  // The rows share one database, so each gets a card of its own to keep its holdings apart. The
  // title alone wouldn't do, because 'a stake' and 'tokens' occur several times; with the coin
  // type the id is unique.
  const cardId = `QDU ${what} ${coinType}`;
  for (const [one, amount, address = MINE] of held)
    if (isToken(one)) {
      const addresses = [AddressEntityFactory.createAddressEntity(one, 0, address, amount)];
      // Called once for each token, so the row with two tokens counts on the second call keeping
      // the first wallet.
      getWalletRepository().createWallets(cardId, [newTestWallet(one, [], { addresses })]);
    } else {
      const validator = { validatorAddress: '', validatorName: '', validatorIconUrl: '' };
      const stake = { ...validator, coinType: one, address, amount, status: StakingStatus.ACTIVE };
      getDelegationRepository().saveDelegation(cardId, stake);
    }
  // The holdings are stored and the card is switched before the hook renders, because the result
  // is read right after the first render, without waiting for an update.
  store.dispatch(currentCardActions.cardSwitched(cardId));
  const { result } = renderHook(() => useIsRestStranded(coinType, MINE), { wrapper: WithStore });
  expect(result.current).toBe(isStranded);
});
