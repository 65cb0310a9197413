/** A card that is already in use: paired with the phone, and with a wallet that the phone knows. */
import { ed25519 } from '@noble/curves/ed25519.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { mnemonicToSeedSync } from '@scure/bip39';
import { getBytes, HDNodeWallet } from 'ethers';
import type { Page } from 'playwright-core';
import type { CardsAround } from 'simulators/card/around';
import { knownApp } from 'simulators/card/prepared';
import { type CardModel, newCardState } from 'simulators/card/profiles';
import { emptyRegisters, pairedApp, seedsOf } from 'simulators/card/state';
import { requireAccount } from '@/chains/chains';
import { deriveEd25519Key } from '@/chains/wallet/ed25519Key';
import { CoinType } from '@/coins/coinType.table';
import { decodeExtendedKey, encodeExtendedKey } from '@/coins/extendedKey';
import { AccountDigestGenerator } from '@/services/secrets/accountDigest';
import { toShortDigest } from '@/utils/accountDigest';
import { addCoins, type SeededCoin } from './fullWallet';
import { fillForm } from './sendForm';
import { confirmButton, touchSensor } from './softwareWallet';
import { changeDatabase } from './storage';

declare global {
  /** Exists after the first use of Bluetooth. */
  var cardsAround: CardsAround | undefined;
}

/** The ID of the first simulated Uvo card. */
const CARD_ID = 'QDU0000001';

/** As whom the prepared cards know the application. */
const app = pairedApp(knownApp.appPublicKey, '@a Phone');

/** Without its place in the tree, which cards don't tell. */
const toStoredKey = (account: HDNodeWallet): string =>
  encodeExtendedKey(decodeExtendedKey(account.neuter().extendedKey));

/** Stores what the prepared cards know the application by. Without it, all cards have to be paired again. */
export async function becomeKnownPhone(page: Page): Promise<void> {
  const keys = { appPrivKey: knownApp.appPrivateKey, appPubKey: knownApp.appPublicKey };
  // The pad that hides the keys is all zeros here.
  const pad = { appPrivKey: '0'.repeat(64), appPubKey: '0'.repeat(130) };
  await page.evaluate(
    async ([secret, cover, appId]) => {
      const request = indexedDB.open('quendalion');
      const database = await new Promise<IDBDatabase>(resolve => {
        request.onsuccess = () => resolve(request.result);
      });
      const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
        'encrypt',
        'decrypt',
      ]);
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await crypto.subtle.encrypt(
        { name: 'AES-GCM', iv },
        key,
        new TextEncoder().encode(secret),
      );
      const writing = database.transaction('entries', 'readwrite');
      writing.objectStore('entries').put(key, 'keychain-key');
      writing.objectStore('entries').put({ iv, data }, 'keychain/appKey');
      await new Promise(resolve => {
        writing.oncomplete = resolve;
      });
      database.close();
      localStorage.setItem('async:bleKeyFile', cover);
      localStorage.setItem('async:appId', appId);
    },
    [JSON.stringify(keys), JSON.stringify(pad), app.appId] as const,
  );
}

interface SetUpCards {
  model: CardModel;
  /** Several cards form a set with one wallet. The first one is the primary card. */
  cardIds: readonly [string, ...string[]];
  /** The newest version if absent. */
  seVersion?: number;
}

/** A key that can't be derived from an account key (SLIP-0010). */
export interface Ed25519Key {
  path: string;
  /** Stellar's first address uses Bitcoin's derivation. */
  isBip32?: boolean;
  toAddress: (publicKey: string) => string;
}

type CardCoin = Omit<SeededCoin, 'address' | 'balance'> & { ed25519?: Ed25519Key };

/** Adds the card to a phone without a wallet, and restarts the application. */
export async function addSetUpCard(
  page: Page,
  coins: readonly CardCoin[],
  { model, cardIds, ...firmware }: SetUpCards = { model: 'Uvo', cardIds: [CARD_ID] },
) {
  await page.getByText('I don’t have a card').waitFor();
  await becomeKnownPhone(page);
  const phrase = HDNodeWallet.createRandom().mnemonic?.phrase ?? '';
  const addressOf = (coinType: CoinType): string => {
    const ownKey = coins.find(coin => coin.coinType === coinType)?.ed25519;
    if (ownKey) {
      const privateKey = ownKey.isBip32
        ? getBytes(HDNodeWallet.fromPhrase(phrase, '', ownKey.path).privateKey)
        : deriveEd25519Key(mnemonicToSeedSync(phrase), ownKey.path);
      return ownKey.toAddress(bytesToHex(ed25519.getPublicKey(privateKey)));
    }
    const { path, toAddress } = requireAccount(coinType);
    return toAddress(getBytes(HDNodeWallet.fromPhrase(phrase, '', `${path}/0/0`).publicKey));
  };
  const main = {
    ...emptyRegisters,
    password: '12345678',
    apps: [app],
    seeds: seedsOf(phrase),
  };
  const entries = {
    'simulated-cards': JSON.stringify(
      cardIds.map(cardId => newCardState(model, { cardId, main, ...firmware })),
    ),
  };
  await page.evaluate(given => Object.assign(localStorage, given), entries);
  const accountDigest = toShortDigest(await AccountDigestGenerator.bip32generate(phrase));
  await changeDatabase(page, database => {
    const seeded = coins.map(coin => ({
      ...coin,
      address: addressOf(coin.coinType),
      extendedKey: coin.ed25519
        ? ''
        : toStoredKey(HDNodeWallet.fromPhrase(phrase, '', requireAccount(coin.coinType).path)),
      balance: '0',
    }));
    addCoins(database, seeded, { cardId: cardIds[0], accountDigest });
  });
  return { address: addressOf(CoinType.ETH), addressOf, phrase };
}

/** From the wallet's home screen to the card's question. */
export async function order(
  page: Page,
  coinType: CoinType,
  recipient: string,
  amount: string,
): Promise<void> {
  await fillForm(page, coinType, recipient, amount);
  await page.getByTestId('cmm_btn_next_step').last().click();
  await confirmButton(page).click();
  await touchSensor(page);
}

/** Waits for the card's question, and returns its lines. */
export async function readQuestion(page: Page): Promise<string[]> {
  const question = await page.waitForFunction(() => {
    const display = globalThis.cardsAround?.all[0]?.screen.display;
    return display?.kind === 'question' && display.lines;
  });
  return (await question.jsonValue()) as string[];
}

export const pressCard = (page: Page, button: 'press' | 'refuse'): Promise<void> =>
  page.evaluate(name => globalThis.cardsAround?.all[0]?.screen[name](), button);

/** Selects a model on the page that asks for the kind of card. */
export const chooseModel = (page: Page, model: 'Uvo' | 'M' | 'Ro'): Promise<void> =>
  page.getByTestId(`setup_hardware_card_type_${model}`).click();
