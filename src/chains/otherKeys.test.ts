/** A card with another wallet’s keys signs no payment, whatever it holds itself, and isn’t asked in its place. */
import { workOnCard } from 'card/registry';
import { executeTap } from 'card/testing';
import { verifyMessage } from 'ethers';
import { cardsAround } from 'simulators/card/around';
import { thiefsSeeds } from 'simulators/card/prepared';
import { afterEach, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { CardType } from '@/utils/cardId';
import { createRawDataForSending } from './createRawDataForSending';
import { EthDataType, type EvmRawData } from './ethereum/evmRawData';
import { HELD_CARD, M_CARD, openTestWallets, reach, UVO_CARD } from './testing';
import { XtzRawDataMapper } from './tezos/xtzRawData';
import { findCoinFacts } from './wallet/coinFacts';
import { WalletFactory } from './walletFactory';

/**
 * These wallets are shared by the rows of the first test, and wallets.services stands for the
 * networks that they pay on.
 */
const wallets = openTestWallets();
const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const ACCOUNT = `0x${'5e'.repeat(32)}`;

/**
 * Does nothing until replaceKeys has run, so the hook below can also run after a test that failed
 * before its swap.
 */
let takeBack = () => {};
afterEach(() => takeBack());

/**
 * Swaps only the seeds in a copy of the card's main state, so everything else that the card tells
 * stays the same. The original object is kept in takeBack, which puts it back. Calling takeBack
 * twice does no harm: the second call assigns the same object again.
 */
function replaceKeys(cardId: string): void {
  const { state } = cardsAround.get(cardId);
  const { main } = state;
  takeBack = () => Object.assign(state, { main });
  state.main = { ...main, seeds: thiefsSeeds };
}

// A row without a card ID runs on UVO_CARD. XLM is listed twice, because it is also tried on
// M_CARD.
test.each<[coin: keyof typeof CoinType, toAddress: string, cardId?: string]>([
  ['ETH', '0x70997970C51812dc3A010C7d01b50e0d17dc79C8'],
  ['BTC84', 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  ['DOGE', 'DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L'],
  ['ZEC', 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni'],
  ['KAS', 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335'],
  [
    'ADA',
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
  ],
  ['TRX', 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq'],
  ['SOL', 'GsbwXfJraMomNxBcjYLcG3mxkBUiyWXAB32fGbSMQRdW'],
  ['XRP', 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17'],
  ['DOT', '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  ['ATOM', 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh'],
  ['LUNC', 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh'],
  ['XTZ', 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb'],
  ['XLM', STELLAR],
  ['XLM', STELLAR, M_CARD],
  ['APTOS', ACCOUNT],
  ['SUI', ACCOUNT],
  ['ICX', `hx${'1f'.repeat(20)}`],
  ['TON', 'UQAREREREREREREREREREREREREREREREREREREREREREbvW'],
])('%s', async (coin, toAddress, cardId = UVO_CARD) => {
  const coinType = CoinType[coin];
  const { wallet, address } = await wallets.open(cardId, coinType);
  // The account gets 5000 coins for a payment of 25, so that a lack of funds can't be the reason
  // for a refusal.
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '5000' });
  const payment = createRawDataForSending({
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    ...{ coinType, toAddress, amount: '25' },
  });
  // On Tezos, an address publishes its key before it can pay.
  const draft = coin === 'XTZ' ? XtzRawDataMapper.mapRevealRawData({ fromAddress: address }) : payment;
  // The fee is estimated before the keys are swapped. Both attempts below therefore sign the very
  // same data, and the keys are the only difference between them.
  const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };

  replaceKeys(cardId);
  // A function, as it runs twice: it has to fail with the other keys and to succeed once the right
  // ones are back. The second run shows that the first refusal came from the keys and not from a
  // faulty payment.
  const sign = () => reach(cardId, () => wallet.signData({ rawData }));
  await expect(sign()).rejects.toThrow();
  takeBack();
  await wallet.sendSignedTransaction(rawData, await sign());
});

/**
 * Runs an action while a card is at work. Both kinds of card fit this type, so the test can nest
 * them in either order.
 */
type Work = <T>(action: () => Promise<T>) => Promise<T>;
const onUvoCard: Work = action => workOnCard(CardType.UVO, action);
const onHeldCard: Work = action => executeTap(action, { skipVerify: true });

/** What the wallet's card tells and signs. */
async function ask(cardId: string, fromAddress: string) {
  // The address checks what the card reads, and the signer recovered from the signature checks
  // what it signs. A mix-up in either of the two shows up in the result.
  const { ETH, SOL } = CoinType;
  const message = { dataType: EthDataType.Message, data: 'Hello', fromAddress, toAddress: '', amount: '0' };
  const rawData: EvmRawData = { ...message, coinType: ETH, index: 0 };
  return {
    address: await WalletFactory.createWallet(SOL, cardId).getAddressBySeed(0),
    signer: verifyMessage('Hello', await WalletFactory.createWallet(ETH, cardId).signData({ rawData })),
  };
}

test.each<[latest: string, first: Work, second: Work]>([
  ['an NFC card', onUvoCard, onHeldCard],
  ['a card with Bluetooth', onHeldCard, onUvoCard],
])('two cards work, %s since last: each wallet reads and signs by its own', async (_name, first, second) => {
  // Without other keys on this card, both cards would give equal answers, and a mix-up would go
  // unnoticed.
  replaceKeys(HELD_CARD);
  cardsAround.hold(HELD_CARD);
  // The first addresses of the two phrases, as they are published.
  const own = {
    address: 'HAgk14JpMQLgt6rVgv7cBQFJWFto5Dqxi472uT3DKpqk',
    signer: '0x9858EfFD232B4033E47d90003D41EC34EcaEda94',
  };
  const other = {
    address: 'oeYf6KAJkLYhBuR8CiGc6L4D4Xtfepr85fuDgA9kq96',
    signer: '0xf39Fd6e51aad88F6F4ce6aB8827279cffFb92266',
  };
  // The second card starts inside the action of the first, so both are at work when the wallets
  // ask, and the second is the latest. Each wallet has to find the card of its own ID, not the one
  // that was used last.
  await first(() =>
    second(async () => {
      expect(await ask(UVO_CARD, own.signer)).toEqual(own);
      expect(await ask(HELD_CARD, other.signer)).toEqual(other);
    }),
  );
});
