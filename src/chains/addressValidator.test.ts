/*
 * Checks which addresses the validator accepts and refuses, for wallets and for tokens. One table
 * drives the broad test: each address in it has to pass, and damaged copies made from it have to
 * fail. The other tests pin exceptions that the table can't show, such as a form that only some
 * cards can pay or a token address with a format of its own. They share nothing but constants, so
 * their order doesn't matter.
 */
import { p2tr } from '@scure/btc-signer';
import { LITECOIN } from 'coin-packages/bitcoin/chains';
import { expect, test } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { AddressValidator, validTokenAddressFormat } from './addressValidator';

const TAPROOT = 'bc1p5cyxnuxmeuwuvkwfem96lqzszd02n6xdcjrs20cac6yqjjwudpxqkedrcr';

/** Published addresses: of the chains' documents, foundations and exchanges. */
const ADDRESSES: [CoinType, string][] = [
  [CoinType.BTC, '1A1zP1eP5QGefi2DMPTfTL5SLmv7DivfNa'],
  [CoinType.BTC49, '37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf'],
  [CoinType.BTC84, 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu'],
  [CoinType.BTC86, TAPROOT],
  [CoinType.BCH, 'bitcoincash:qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6'],
  [CoinType.BCH, 'qqyx49mu0kkn9ftfj6hje6g2wfer34yfnq5tahq3q6'],
  [CoinType.BCH, 'CScMwvXjdooDnGevHgfHjGWFi9cjk75Aaj'],
  [CoinType.DOGE, 'DBus3bamQjgJULBJtYXpEzDWQRwF5iwxgC'],
  [CoinType.KAS, 'kaspa:qpauqsvk7yf9unexwmxsnmg547mhyga37csh0kj53q6xxgl24ydxjsgzthw5j'],
  [CoinType.ETH, '0x9858EfFD232B4033E47d90003D41EC34EcaEda94'],
  [CoinType.TRX, 'TR7NHqjeKQxGTCi8q8ZY4pL8otSzgjLj6t'],
  [CoinType.XRP, 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De'],
  [CoinType.SOL, 'TokenkegQfeZyiNwAJbNbGKPFXCWuBvf9Ss623VQ5DA'],
  [CoinType.XLM, 'GA7QYNF7SOWQ3GLR2BGMZEHXAVIRZA4KVWLTJJFC7MGXUA74P7UJVSGZ'],
  [CoinType.DOT, '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5'],
  [CoinType.KSM, 'HNZata7iMYWmk5RvZRTiAsSDhV8366zq2YGb3tLH5Upf74F'],
  [CoinType.XTZ, 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb'],
  [CoinType.TON, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs'],
  [CoinType.TON, '0:b113a994b5024a16719f69139328eb759596c38a25f59028b146fecdc3621dfe'],
  [
    CoinType.ADA,
    'addr1qx2fxv2umyhttkxyxp8x0dlpdt3k6cwng5pxj3jhsydzer3n0d3vllmyqwsx5wktcd8cc3sq835lu7drv2xwl2wywfgse35a3x',
  ],
  [CoinType.ADA, 'Ae2tdPwUPEZFRbyhz3cpfC2CumGzNkFBN2L42rcUc2yjQpEkxDbkPodpMAi'],
  [CoinType.ATOM, 'cosmos19rl4cm2hmr8afy4kldpxz3fka4jguq0auqdal4'],
  [CoinType.ICX, 'hxbe258ceb872e08851f1f59694dac2558708ece11'],
];

test.each(ADDRESSES)('%s takes %s, and refuses it with one character changed', (coinType, address) => {
  expect(AddressValidator.validate(coinType, address)).toBe(true);
  // For an address of 34 characters the changed one is at index 17: in the first Bitcoin address,
  // "P" becomes "a". An "a" becomes "b" instead, so the copy differs from the original in every
  // case.
  const middle = Math.floor(address.length / 2);
  const changed = address[middle] === 'a' ? 'b' : 'a';
  const mistyped = address.slice(0, middle) + changed + address.slice(middle + 1);
  // Solana's addresses, ICON's and TON's raw form "0:…" carry no checksum, so a changed character
  // may well give another valid address.
  const hasChecksum = ![CoinType.SOL, CoinType.ICX].includes(coinType as never) && !address.startsWith('0:');
  if (hasChecksum) expect(AddressValidator.validate(coinType, mistyped)).toBe(false);
  // This holds without a checksum too, because a missing first character breaks the prefix or the
  // length.
  expect(AddressValidator.validate(coinType, address.slice(1))).toBe(false);
});

test('Litecoin refuses addresses that cards can’t pay, and Bitcoin’s', () => {
  const pays = (address: string) => AddressValidator.validate(CoinType.LTC, address);
  expect(pays('M7wtsL7wSHDBJVMWWhtQfTMSYYkyooAAXM')).toBe(true);
  // This is the BTC49 address of the table: pay-to-script-hash like the one above, but with
  // Bitcoin's version byte.
  expect(pays('37VucYSaXLCAsxYyAPfbSi9eh4iEcbShgf')).toBe(false);
  // The key is mere filler. Encoding it for Litecoin's network makes sure that the taproot form is
  // refused, and not a foreign prefix.
  expect(pays(p2tr(new Uint8Array(32).fill(2), undefined, LITECOIN.network).address ?? '')).toBe(false);
});

test('ICON refuses contracts, where payments fail', () => {
  // With 40 hex digits it is as long as a wallet's address, so only the prefix "cx" can be the
  // reason for the refusal.
  expect(AddressValidator.validate(CoinType.ICX, `cx${'0'.repeat(39)}1`)).toBe(false);
});

test('an M card pays no taproot address', () => {
  expect(AddressValidator.validate(CoinType.BTC, TAPROOT, 'QDM1')).toBe(false);
  expect(AddressValidator.validate(CoinType.BTC, TAPROOT, 'QDU1')).toBe(true);
});

test('on some chains, a token’s address has another format than a wallet’s', () => {
  const issuer = 'rMxCKbEDwqr76QuheSUMdEGf4B9xJ8m5De';
  const isXrpToken = (address: string) => validTokenAddressFormat(CoinType.XRP, address);
  expect(isXrpToken(`524C555344000000000000000000000000000000.${issuer}`)).toBe(true);
  expect(isXrpToken(`USD.${issuer}`)).toBe(true);
  // In order: no currency code, the reserved code XRP, an issuer without its first character, and
  // a code of four characters, which is neither three long nor 40 hex digits. On failure, the list
  // shows which ones got through.
  expect([issuer, `XRP.${issuer}`, `USD.${issuer.slice(1)}`, `USDT.${issuer}`].filter(isXrpToken)).toEqual(
    [],
  );
  // 28 bytes are the length of a Cardano policy ID, and 32 bytes that of a Sui address. The
  // refused variants have 63 digits for Sui, and for Cardano an asset name of three digits, which
  // is no whole number of bytes.
  const [hex56, hex64] = ['ab'.repeat(28), 'ab'.repeat(32)];
  expect(validTokenAddressFormat(CoinType.SUI, `0x${hex64}::usdc::USDC`)).toBe(true);
  expect(validTokenAddressFormat(CoinType.SUI, `0x${hex64.slice(1)}::usdc::USDC`)).toBe(false);
  expect(validTokenAddressFormat(CoinType.ADA, hex56 + hex64)).toBe(true);
  expect(validTokenAddressFormat(CoinType.ADA, `${hex56}abc`)).toBe(false);
  expect(validTokenAddressFormat(CoinType.ETH, '')).toBe(false);
});
