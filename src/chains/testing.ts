/** Test setup: the software wallet and all cards with the same phrase, and simulated chains that verify transactions. */
import { connectAndVerify, disconnectCard } from 'card/connection/cardConnection';
import { becomeKnownApp, holdCard, tapCard } from 'card/testing';
import { cardsAround } from 'simulators/card/around';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import type { ServicesControl } from 'simulators/services/control';
import type { Messenger } from 'simulators/services/server';
import { startTestServices } from 'simulators/services/testing';
import { afterAll, beforeAll, vi } from 'vitest';
import type { CoinType } from '@/coins/coinType.table';
import { prepareDatabase } from '@/platform/database';
import { type EarlierPayment, signedPayments } from '@/services/payments/signedPayments';
import { isOnlyRelayed } from '@/services/payments/verdict';
import { SecureKeychainManager } from '@/services/secrets/secureKeychainManager';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { SECOND } from '@/utils/time';
import { type Form, openWallet, pay as payByForm } from './testing/payments';
import type { RawData, TxFee } from './wallet/rawData';
import type { Wallet } from './wallet/wallet';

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

/** Shortens pauses of this length: the usual one between network polls. */
export function skipPauses(pauseMs = 2 * SECOND): void {
  const { setTimeout: wait } = globalThis;
  vi.stubGlobal('setTimeout', (run: () => void, ms = 0, ...rest: []) =>
    wait(run, ms === pauseMs ? 1 : ms, ...rest),
  );
}

/** What the next confirmation shows of earlier payments, and notes as read. Those that were sent are told once. */
export async function hearEarlier(wallet: Wallet, rawData: RawData): Promise<EarlierPayment[]> {
  const payments = await wallet.findEarlierPayments(rawData);
  for (const payment of payments)
    if (payment.fate === 'sent' || isOnlyRelayed(payment))
      signedPayments.noteRead(payment.txId, payment.fate);
  return payments;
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

export interface Paid {
  txId: string;
  /** As it was confirmed. */
  rawData: RawData;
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
  /** For requests that no form makes. */
  sign(cardId: string, rawData: RawData): Promise<Pick<Paid, 'signed' | 'asked'>>;
}

/** Call it at the top level of a test file. */
export function openTestWallets(carry?: Messenger, behind?: number): TestWallets {
  let services: Awaited<ReturnType<typeof startTestServices>>;
  const asked: string[][] = [];

  beforeAll(async () => {
    services = await startTestServices(carry, behind);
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

  const open = (cardId: string, coinType: CoinType) =>
    openWallet(cardId, coinType, action => reach(cardId, action));

  async function pay(cardId: string, form: Form): Promise<Paid> {
    const reachCard = <T>(action: () => Promise<T>) => reach(cardId, action);
    const { dispatch } = getStore();
    try {
      const paid = await payByForm(cardId, form, reachCard, action => {
        asked.length = 0;
        // Somebody may have opened another wallet by then.
        dispatch(currentCardActions.cardSwitched(`${cardId}0`));
        return reachCard(action);
      });
      return { ...paid, asked: [...asked] };
    } finally {
      dispatch(currentCardActions.cardSwitched(cardId));
    }
  }

  async function sign(cardId: string, rawData: RawData) {
    const { wallet } = await open(cardId, rawData.coinType);
    asked.length = 0;
    const signed = await reach(cardId, () => wallet.signData({ rawData }));
    return { signed, asked: [...asked] };
  }

  return {
    get services() {
      return services;
    },
    open,
    pay,
    sign,
  };
}
