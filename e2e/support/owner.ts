/** Opens a software wallet or a card's wallet, and signs with it. So one test can be used for all of them. */
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import type { CardModel } from 'simulators/card/profiles';
import type { Holding } from 'simulators/services/nodes/accounts.table';
import { inject } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { type ChosenCoin, chooseCoins, openManager } from './manageCoins';
import { openPhone, type Phone, pressButton } from './phone';
import { addSetUpCard, pressCard, readQuestion } from './setUpCard';
import { confirm, confirmButton, restoreWallet } from './softwareWallet';
import { readAddresses } from './storage';

export type Owner = 'phone' | CardModel;

export interface OwnedCoin extends Omit<Holding, 'address'>, ChosenCoin {
  coinType: CoinType;
}

export interface OwnedPhone extends Phone {
  owner: Owner;
  /** By coin type. */
  addresses: Readonly<Record<string, string>>;
  /** The sum of all its balances, as if all coins had the same value. */
  funds: number;
  sign(): Promise<void>;
}

export const CARD_IDS: Readonly<Record<CardModel, string>> = {
  Uvo: 'QDU0000001',
  Ro: 'QDR0000001',
  M: 'QDM0000001',
};

/** Holds the card to the phone once the phone asks for it. */
export async function lay(page: Page): Promise<void> {
  await page.getByText('Hold your card to the phone').waitFor();
  await page.evaluate(id => globalThis.cardsAround?.hold(id), CARD_IDS.Ro);
}

/** On the page for managing coins. */
export async function addCoins(page: Page, owner: Owner, coins: readonly OwnedCoin[]): Promise<void> {
  await chooseCoins(page, ...coins);
  // Tokens on Ethereum use its keys, which the phone already has.
  if (owner === 'Ro' && coins.some(({ tokenId }) => !tokenId)) await lay(page);
  for (const { coinType } of coins) await page.getByTestId(`manage_coin_${coinType}`).last().waitFor();
}

/** Everybody has some Ether, because fees on Ethereum are paid with it. */
const ETHER: OwnedCoin = { coinType: CoinType.ETH, search: 'ethereum', chain: 'ETH', amount: '5' };

/** Opens the home screen of a new wallet with these coins and balances. */
export async function openOwned(owner: Owner, wanted: readonly OwnedCoin[]): Promise<OwnedPhone> {
  const coins = wanted.some(({ coinType }) => coinType === CoinType.ETH) ? wanted : [...wanted, ETHER];
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  if (owner === 'phone') await restoreWallet(page, HDNodeWallet.createRandom().mnemonic?.phrase);
  else {
    const ether = { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' };
    await addSetUpCard(page, [ether], { model: owner, cardIds: [CARD_IDS[owner]] });
  }
  /** Addresses are saved a moment after they appear. */
  const waitForAddresses = async (needed: readonly OwnedCoin[]) => {
    let addresses: Record<string, string> = {};
    while (needed.some(({ coinType }) => !addresses[coinType])) addresses = await readAddresses(page);
    return addresses;
  };
  const known = await waitForAddresses([ETHER]);
  await openManager(page);
  const missing = coins.filter(({ coinType }) => !known[coinType]);
  if (missing.length) await addCoins(page, owner, missing);
  const addresses = await waitForAddresses(coins);
  await Promise.all(
    coins.map(({ coinType, chain, tokenId, amount }) =>
      services.fund({ chain, tokenId, amount, address: addresses[coinType] ?? '' }),
    ),
  );
  await pressButton(page, 'Back');
  const funds = coins.reduce((sum, { amount }) => sum + Number(amount), 0);
  return { ...phone, owner, addresses, funds, sign: () => sign(page, owner) };
}

/** From the confirmation until the result is closed. Also ticks the box for an allowance. */
export async function sign(page: Page, owner: Owner = 'phone'): Promise<void> {
  const allowance = page.getByRole('checkbox', { name: 'without asking me again' });
  // The button is disabled until the sheet has read the request and knows whether to show a box to tick.
  const ready = confirmButton(page).and(page.locator(':not([aria-disabled=true])'));
  await allowance.or(ready).first().waitFor();
  if (await allowance.count()) await allowance.check();
  // If a card is already there, the phone doesn't ask for it.
  await page.evaluate(() => globalThis.cardsAround?.takeAway());
  await confirm(page);
  if (owner === 'Ro') await lay(page);
  else if (owner !== 'phone') {
    await readQuestion(page);
    await pressCard(page, 'press');
  }
  await page.getByTestId('tx_send_done_btn').click();
}
