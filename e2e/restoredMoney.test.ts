/**
 * After restoring a phrase on a new phone, the balances of all addresses are found, not just those of the first one.
 */
import { ed25519 } from '@noble/curves/ed25519.js';
import { base58 } from '@scure/base';
import { HDKey } from '@scure/bip32';
import { mnemonicToSeedSync } from '@scure/bip39';
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import { afterAll, expect, inject, test } from 'vitest';
import { requireAccount } from '@/chains/chains';
import { deriveEd25519Key } from '@/chains/wallet/ed25519Key';
import { CoinType } from '@/coins/coinType.table';
import { openManager } from './support/manageCoins';
import { addCoins, CARD_IDS, lay } from './support/owner';
import { closeBrowser, openPhone, pressButton } from './support/phone';
import { picture } from './support/picture';
import { addSetUpCard } from './support/setUpCard';
import { restoreWallet } from './support/softwareWallet';

// The tests share one browser and close it once. Each one opens its own phone with a new phrase or
// card, puts money on an address further down the derivation path, and then expects the wallet to
// find it.
afterAll(closeBrowser);

const ether = (page: Page, amount: string) =>
  page.getByTestId('wallet_prefix_Ethereum').getByText(`${amount} ETH`);

test('balances of further addresses are added to the home, which says that it is still searching', async () => {
  const phone = await openPhone(inject('appUrl'));
  const { page, services } = phone;
  const phrase = HDNodeWallet.createRandom().mnemonic?.phrase ?? '';
  // The usual Ethereum path, where only the last number changes. It lets the test know the
  // addresses before the wallet has derived them.
  const addressOf = (index: number) => HDNodeWallet.fromPhrase(phrase, '', `m/44'/60'/0'/0/${index}`).address;
  await services.fund({ chain: 'ETH', address: addressOf(0), amount: '1' });
  // Address 1 stays empty, so the search must go on past an unused address to find the 2 ETH.
  await services.fund({ chain: 'ETH', address: addressOf(2), amount: '2' });
  // The further addresses can't be looked up for now.
  await services.fail({ path: '/api', contains: addressOf(1), status: 503 });
  await restoreWallet(page, phrase);
  // The first address is shown at once, without waiting for the others.
  await ether(page, '1').waitFor();
  const looking = page.getByText('Still checking your other addresses');
  await looking.waitFor();
  await picture(page, 'still-looking', true);

  await services.reset();
  await page.reload();
  // 1 ETH from address 0 and 2 ETH from address 2. The search is taken up again after a reload.
  await ether(page, '3').waitFor();
  await looking.waitFor({ state: 'detached' });
  // Also after that hint was pressed, the home says that other coins may be missing.
  await page.getByRole('button', { name: 'Add coins', exact: true }).click();
  await page.getByTestId('add_coin_confirm').waitFor();
  await pressButton(page, 'Back');
  await page.getByTestId('add_coin_hint').getByText('not in the total').waitFor();
  await page.getByTestId('wallet_prefix_Ethereum').click();
  await page
    .getByTestId(`address_${addressOf(2)}`)
    .getByText('2 ETH')
    .waitFor();
  await picture(page, 'all-found', true);
  // The refused lookups must not surface as errors of the page.
  expect(phone.errors).toEqual([]);
  await phone.close();
});

test.each(['Uvo', 'Ro', 'M'] as const)(
  'adding a coin to a %s card also adds the further addresses that have been used',
  async model => {
    const phone = await openPhone(inject('appUrl'), { width: 900 });
    const { page, services } = phone;
    const ether = { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' };
    // The card starts with Ethereum alone, so XRP has to be added later. The phrase allows the
    // test to derive the card's addresses itself.
    const { phrase } = await addSetUpCard(page, [ether], { model, cardIds: [CARD_IDS[model]] });
    const { path, toAddress } = requireAccount(CoinType.XRP);
    // Index 3 is the fourth address. The last two steps aren't hardened, so such addresses can be
    // derived from the account's public key, without a private key.
    const { publicKey } = HDKey.fromMasterSeed(mnemonicToSeedSync(phrase)).derive(`${path}/0/3`);
    const address = toAddress(publicKey ?? new Uint8Array());
    await services.fund({ chain: 'XRP', address, amount: '41' });
    await openManager(page);
    await addCoins(page, model, [{ coinType: CoinType.XRP, search: 'xrp', chain: 'XRP', amount: '0' }]);
    await pressButton(page, 'Back');
    // The coin is added with an amount of 0, so 41 XRP can come only from the fourth address.
    await page.getByText('41 XRP').first().waitFor();
    expect(phone.errors).toEqual([]);
    await phone.close();
  },
);

test.each(['Uvo', 'Ro'] as const)(
  'a %s card derives more addresses on request, and their balances are found',
  async model => {
    const phone = await openPhone(inject('appUrl'));
    const { page, services } = phone;
    const ether = { coinType: CoinType.ETH, name: 'Ethereum', symbol: 'ETH' };
    const { phrase } = await addSetUpCard(page, [ether], { model, cardIds: [CARD_IDS[model]] });
    // Ed25519 keys have hardened steps only. Further addresses can't be derived from a public key,
    // so the card itself is needed for them. This is the seventh account, number 6.
    const key = deriveEd25519Key(mnemonicToSeedSync(phrase), "m/44'/501'/6'/0'");
    // A Solana address is the public key itself in base58.
    await services.fund({ chain: 'SOL', address: base58.encode(ed25519.getPublicKey(key)), amount: '3' });
    await openManager(page);
    await page.waitForFunction(() => globalThis.cardsAround?.all[0]);
    // As slow as a real card: each address takes three commands.
    await page.evaluate(() => {
      for (const card of globalThis.cardsAround?.all ?? []) card.takeTime = () => 150;
    });
    await addCoins(page, model, [{ coinType: CoinType.SOL, search: 'solana', chain: 'SOL', amount: '0' }]);
    // With the card gone, the wallet can't go on deriving by itself and has to offer the check.
    await page.evaluate(() => globalThis.cardsAround?.takeAway());
    await pressButton(page, 'Back');
    const offer = page.getByText('Your card can check more addresses');
    await offer.waitFor();
    await picture(page, `more-with-${model}`, true);
    await pressButton(page, 'Check');
    // Of the two models, the Ro has to be laid on again after "Check".
    if (model === 'Ro') await lay(page);
    await page.getByText('3 SOL').first().waitFor();
    await picture(page, `found-by-${model}`, true);
    expect(phone.errors).toEqual([]);
    await phone.close();
  },
);
