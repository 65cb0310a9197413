/** Test setup: the software wallet and all cards with the same phrase, and simulated chains that verify transactions. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp, holdCard, tapCard } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import type { ServicesControl } from 'simulators/services/control';
import type { Messenger } from 'simulators/services/server';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getMainCoin } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { SECOND } from '@/utils/time';
import { findChain } from './chains';
import { createRawDataForSending, type SendingInput } from './createRawDataForSending';
import { findCoinFacts } from './wallet/coinFacts';
import type { TxFee } from './wallet/rawData';
import type { Wallet } from './wallet/wallet';
import { WalletFactory } from './walletFactory';

export const PHONE = 'SW1';
export const UVO_CARD = 'QDU0000001';
export const M_CARD = 'QDM0000001';
/** An NFC card, held to the phone during each request. */
export const HELD_CARD = 'QDR0000001';
/** The same with older firmware, which runs scripts where the newer one signs digests. */
export const OLD_HELD_CARD = 'QDR0000002';
/** By what their firmware signs. */
export const HELD_CARDS = [
  ['digests', HELD_CARD],
  ['scripts', OLD_HELD_CARD],
] as const;

/** Shortens the pauses between network polls. */
export function skipPauses(): void {
  const { setTimeout: wait } = globalThis;
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) =>
    wait(run, ms === 2 * SECOND ? 1 : ms, ...rest),
  );
}

/** The phone holds one Bluetooth link at a time. */
let linkedCard = '';

async function link(cardId: string): Promise<void> {
  if (cardId === linkedCard) return;
  await disconnectCard();
  await connectAndVerify({ cardId, bleDeviceId: `device-${cardId.toLowerCase()}` }, () => {});
  linkedCard = cardId;
}

/** Runs an action with the card connected. */
export async function reach<T>(cardId: string, action: () => Promise<T>): Promise<T> {
  if (cardId.startsWith('QDR')) {
    cardsAround.hold(cardId);
    return tapCard(action);
  }
  if (cardId !== PHONE) await link(cardId);
  return action();
}

type Form = Pick<SendingInput, 'coinType' | 'amount' | 'toAddress'> & Partial<SendingInput>;

export interface Paid {
  txId: string;
  fee: TxFee;
  signed: string;
  /** The questions on the card's screen, each as a list of lines. */
  asked: string[][];
}

export interface TestWallets {
  services: ServicesControl;
  /** Also makes the wallet the current one. */
  open(cardId: string, coinType: CoinType): Promise<{ wallet: Wallet; address: string }>;
  /** From the form to the network, as the screens do it. */
  pay(cardId: string, form: Form): Promise<Paid>;
}

/** Call it at the top level of a test file. */
export function openTestWallets(carry?: Messenger): TestWallets {
  let services: Awaited<ReturnType<typeof startTestServices>>;
  const asked: string[][] = [];

  beforeAll(async () => {
    services = await startTestServices(carry);
    await prepareDatabase();
    await becomeKnownApp();
    await SecureKeychainManager.setGenericMnemonic(knownPhrase);
    for (const model of ['Uvo', 'M'] as const) {
      const { screen } = cardsAround.add(model, { main: walletRegisters });
      screen.subscribe(() => {
        if (screen.display.kind === 'question') asked.push(screen.display.lines);
      });
      screen.autoConfirm = true;
    }
    holdCard({ cardId: HELD_CARD });
    holdCard({ cardId: OLD_HELD_CARD, seVersion: 16 });
    await link(UVO_CARD);
  });
  afterAll(async () => {
    await disconnectCard();
    await services.close();
  });

  async function open(cardId: string, coinType: CoinType) {
    getStore().dispatch(currentCardActions.cardSwitched(cardId));
    const mainCoin = getMainCoin(coinType);
    const wallet = WalletFactory.createWallet(mainCoin, cardId);
    const known = getWalletRepository().findOneByFilter({ cardId, coinType: mainCoin });
    if (known?.addresses[0]) return { wallet, address: known.addresses[0].address };
    const address = await reach(cardId, async () => {
      const extendedKey = await wallet.getExtendedKey();
      return extendedKey
        ? wallet.getAddressByExtendedKey({ extendedKey, index: 0 })
        : wallet.getAddressBySeed(0, findChain(mainCoin)?.protocols?.[0]);
    });
    const facts = { decimals: 0, symbol: '', ...findCoinFacts(mainCoin) };
    getWalletRepository().createWallets(cardId, [
      {
        coinType: mainCoin,
        coinName: facts.symbol,
        symbol: facts.symbol,
        decimals: facts.decimals,
        enabled: true,
        extendedKey: '',
        explorerUrl: '',
        addresses: [AddressEntityFactory.createAddressEntity(mainCoin, 0, address)],
      },
    ]);
    return { wallet, address };
  }

  async function pay(cardId: string, form: Form): Promise<Paid> {
    const { wallet, address } = await open(cardId, form.coinType);
    const walletEntity = { symbol: '', decimals: 0, ...findCoinFacts(form.coinType) };
    const selectedAddress = AddressEntityFactory.createAddressEntity(getMainCoin(form.coinType), 0, address);
    const rawData = createRawDataForSending({ walletEntity, selectedAddress, ...form });
    const fee = await wallet.estimateTxFee(rawData);
    const complete = { ...rawData, fee };
    asked.length = 0;
    const signed = await reach(cardId, () => wallet.signData({ rawData: complete }));
    return { txId: await wallet.sendSignedTransaction(complete, signed), fee, signed, asked: [...asked] };
  }

  return {
    get services() {
      return services;
    },
    open,
    pay,
  };
}
