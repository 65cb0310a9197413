/** A card with another wallet’s keys signs no payment, whatever it holds itself. */
import { cardsAround } from 'simulators/card/around';
import { thiefsSeeds } from 'simulators/card/prepared';
import { afterEach, expect, test } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { CoinType } from '@/coins/coinType.table';
import { createRawDataForSending } from './createRawDataForSending';
import { M_CARD, openTestWallets, reach, UVO_CARD } from './testing';
import { XtzRawDataMapper } from './tezos/xtzRawData';
import { findCoinFacts } from './wallet/coinFacts';

const wallets = openTestWallets();
const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const ACCOUNT = `0x${'5e'.repeat(32)}`;

let takeBack = () => {};
afterEach(() => takeBack());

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
  await wallets.services.fund({ chain: getApiCoinSymbol(coinType), address, amount: '5000' });
  const payment = createRawDataForSending({
    walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, cardId) },
    selectedAddress: AddressEntityFactory.createAddressEntity(coinType, 0, address),
    ...{ coinType, toAddress, amount: '25' },
  });
  // On Tezos, an address publishes its key before it can pay.
  const draft = coin === 'XTZ' ? XtzRawDataMapper.mapRevealRawData({ fromAddress: address }) : payment;
  const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };

  const { state } = cardsAround.get(cardId);
  const { main } = state;
  takeBack = () => Object.assign(state, { main });
  state.main = { ...main, seeds: thiefsSeeds };
  const sign = () => reach(cardId, () => wallet.signData({ rawData }));
  await expect(sign()).rejects.toThrow();
  takeBack();
  await wallet.sendSignedTransaction(rawData, await sign());
});
