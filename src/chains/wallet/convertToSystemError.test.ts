/** A card fails to sign: the maker hears of the chain and of what was to be signed, and nobody hears a key. */
import { cardsAround } from 'simulators/card/around';
import type { CommandName } from 'simulators/card/commandNames';
import { knownApp } from 'simulators/card/prepared';
import { expect, test } from 'vitest';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { M_CARD, openTestWallets, UVO_CARD } from '../testing';

const wallets = openTestWallets();
const { BTC, BTC86, LTC, ETC, BSC, CROORG } = CoinType;
const ETHER_ADDRESS = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';

// Each row gives the card, the coin, a recipient and the expected domain code. Codes belong to
// chains, so BTC86 on one card and BTC on the other both expect 31.
test.each<[string, CoinType, string, string]>([
  [UVO_CARD, BTC86, '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA', '31'],
  [UVO_CARD, ETC, ETHER_ADDRESS, '48'],
  [UVO_CARD, CROORG, 'cro1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3w8hnwq', '49'],
  [M_CARD, BTC, '1LqBGSKuX5yYUonjxT5qGfpUsXKYYWeabA', '31'],
  [M_CARD, LTC, 'M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM', '33'],
  [M_CARD, BSC, ETHER_ADDRESS, '46'],
])('%s, %s', async (cardId, coinType, toAddress, domainCode) => {
  const { address } = await wallets.open(cardId, coinType);
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '5' });
  const card = cardsAround.all.find(({ state }) => state.cardId === cardId);
  const refused: (CommandName | undefined)[] = ['GET_TX_DETAIL'];
  // Set only after the wallet is open and funded, so that the refusal hits the payment alone.
  // Commands other than the refused one get undefined.
  if (card) card.interfere = name => (refused.includes(name) ? { refusal: '6a80' } : undefined);
  // The catch turns the rejection into a value. A payment that went through would leave its result
  // here, and the match on SystemError would fail.
  const failure = await wallets.pay(cardId, { coinType, amount: '1', toAddress }).catch(error => error);
  // The rows share these simulated cards, so the refusal has to be gone before the next one.
  if (card) card.interfere = undefined;
  expect(failure).toMatchObject({ name: 'SystemError', domainCode, extraData: { inputData: { toAddress } } });
  expect(failure.message).toContain('code: 6');
  // JSON.stringify throws on a bigint, so these become strings first.
  const told = JSON.stringify(failure, (_, value) => (typeof value === 'bigint' ? String(value) : value));
  expect(told).not.toContain(knownApp.appPrivateKey);
});
