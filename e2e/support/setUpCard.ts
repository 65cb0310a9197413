/** A card that has been in use for a while: paired with the phone, with a wallet that the phone knows. */
import { HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import type { CardsAround } from 'simulators/card/around';
import { newCardState } from 'simulators/card/profiles';
import { emptyRegisters, pairedApp, seedsOf } from 'simulators/card/state';
import { addCoins, type SeededCoin } from './fullWallet';
import { changeDatabase } from './storage';

declare global {
  /** Comes with the first use of Bluetooth. */
  var cardsAround: CardsAround | undefined;
}

/** Of the first Uvo card that lies around. */
export const CARD_ID = 'QDU0000001';

/** The application's public key. Neither of its two stores has it in the clear. */
async function readAppPublicKey(page: Page): Promise<string> {
  const covered = await page.evaluate(async () => {
    const request = indexedDB.open('quendalion');
    const database = await new Promise<IDBDatabase>(resolve => {
      request.onsuccess = () => resolve(request.result);
    });
    const entries = database.transaction('entries').objectStore('entries');
    const read = <T>(name: string) =>
      new Promise<T>(resolve => {
        const found = entries.get(name);
        found.onsuccess = () => resolve(found.result);
      });
    const [key, { iv, data }] = await Promise.all([
      read<CryptoKey>('keychain-key'),
      read<{ iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }>('keychain/appKey'),
    ]);
    database.close();
    const opened = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, data);
    return { keys: new TextDecoder().decode(opened), pad: localStorage.getItem('async:bleKeyFile') ?? '' };
  });
  const [key, pad] = [covered.keys, covered.pad].map(text => Buffer.from(JSON.parse(text).appPubKey, 'hex'));
  if (!key || !pad) throw new Error('The application has no key pair');
  return Buffer.from(key.map((byte, index) => byte ^ (pad[index] ?? 0))).toString('hex');
}

/** Puts it beside a phone that has no wallet yet, and opens the application again. */
export async function addSetUpCard(page: Page, coins: readonly Omit<SeededCoin, 'address' | 'balance'>[]) {
  await page.getByText('I don’t have a card').waitFor();
  const { address, mnemonic } = HDNodeWallet.createRandom();
  const app = pairedApp(await readAppPublicKey(page), '@a Phone');
  const main = {
    ...emptyRegisters,
    password: '12345678',
    apps: [app],
    seeds: seedsOf(mnemonic?.phrase ?? ''),
  };
  const entries = {
    'async:appId': app.appId,
    'simulated-cards': JSON.stringify([newCardState('Uvo', { main })]),
  };
  await page.evaluate(given => Object.assign(localStorage, given), entries);
  await changeDatabase(page, database => {
    const seeded = coins.map(coin => ({ ...coin, address, balance: '0' }));
    addCoins(database, seeded, { cardId: CARD_ID });
  });
  return { address };
}

/** What the card asks its user, once it does: a line each. */
export async function readQuestion(page: Page): Promise<string[]> {
  const question = await page.waitForFunction(cardId => {
    const display = globalThis.cardsAround?.get(cardId).screen.display;
    return display?.kind === 'question' && display.lines;
  }, CARD_ID);
  return (await question.jsonValue()) as string[];
}

export const pressCard = (page: Page, button: 'press' | 'refuse'): Promise<void> =>
  page.evaluate(([cardId, name]) => globalThis.cardsAround?.get(cardId).screen[name](), [
    CARD_ID,
    button,
  ] as const);
