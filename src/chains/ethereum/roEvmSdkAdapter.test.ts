/** Ro cards sign over the simulated reader, and ethers judges what comes back. */
import { becomeKnownApp, holdCard, tapCard } from 'card/testing';
import { Transaction, verifyMessage } from 'ethers';
import { knownPhrase, walletRegisters } from 'simulators/card/prepared';
import { seedsOf } from 'simulators/card/state';
import { disturbEveryStep } from 'simulators/card/walk';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { CoinType } from '@/coins/coinType.table';
import { getWalletRepository } from '@/database/wallets/walletRepository';
import { prepareDatabase } from '@/platform/database';
import { currentCardActions } from '@/state/currentCard';
import { getStore } from '@/state/store';
import { deriveExtendedKeyMapForSoftware } from '../accounts';
import { AddressDeriver } from '../addressDeriver';
import { WalletFactory } from '../walletFactory';
import { EthDataType, type EvmFee, type EvmRawData } from './evmRawData';

const CARD = 'QDR0000001';
const RECIPIENT = '0x9858EfFD232B4033E47d90003D41EC34EcaEda94';
const OTHER_PHRASE = 'legal winner thank year wave sausage worth useful legal winner thank yellow';
/**
 * Filled in by beforeAll. Test tables are built before that, so they name coin types, and the
 * addresses are looked up while a test runs.
 */
const addresses: Partial<Record<CoinType, string>> = {};

beforeAll(async () => {
  await prepareDatabase();
  await becomeKnownApp();
  getStore().dispatch(currentCardActions.cardSwitched(CARD));
  const shared = { enabled: true, extendedKey: '', explorerUrl: '', decimals: 18, coinName: '', symbol: '' };
  const coinTypes = [CoinType.ETH, CoinType.BASE, CoinType.ETC, CoinType.FLR];
  const keys = await deriveExtendedKeyMapForSoftware(knownPhrase, coinTypes);
  for (const coinType of coinTypes) {
    // A coin type for which the derivation returned no extended key of its own uses the one of
    // ETH.
    const address = await AddressDeriver.deriveAddress(
      coinType,
      keys[coinType] ?? keys[CoinType.ETH] ?? '',
      1,
    );
    addresses[coinType] = address;
    const entity = AddressEntityFactory.createAddressEntity(coinType, 1, address);
    getWalletRepository().createWallets(CARD, [{ ...shared, coinType, addresses: [entity] }]);
  }
});

beforeEach(() => {
  // Waits end at once, whatever delay was asked for, so that pauses while talking to the card
  // don't slow the tests down.
  vi.stubGlobal('setTimeout', setImmediate);
});
afterEach(() => {
  vi.unstubAllGlobals();
});

const sign = (rawData: EvmRawData) =>
  tapCard(() => WalletFactory.createWallet(rawData.coinType, CARD).signData({ rawData }));

/**
 * The nonce is hexadecimal, hence the 16 in the expectations. The case's fee is spread last, so
 * that it can replace the nonce.
 */
const paymentOf = (coinType: CoinType, fee: Partial<EvmFee>): EvmRawData => ({
  coinType,
  dataType: EthDataType.Transfer,
  fromAddress: addresses[coinType] ?? '',
  toAddress: RECIPIENT,
  amount: '1.5',
  fee: { amount: '0.01', gasLimit: '21000', nonce: '0x10', ...fee },
});

/**
 * One value is decimal and the other hexadecimal, 30 and 1 gwei, so both notations have to be
 * understood.
 */
const eip1559 = { maxFeePerGas: '30000000000', maxPriorityFeePerGas: '0x3b9aca00' };
const legacy = { gasPrice: '20000000000' };

// The fee's fields decide the type of the transaction: a cap with a tip gives type 2, a gas price
// type 0.
test.each([
  [103, CoinType.ETH, eip1559, { type: 2, chainId: 1n, nonce: 16 }],
  [16, CoinType.ETH, legacy, { type: 0, chainId: 1n, nonce: 16 }],
  [103, CoinType.BASE, eip1559, { type: 2, chainId: 8453n, nonce: 16 }],
  [103, CoinType.FLR, eip1559, { type: 2, chainId: 14n, nonce: 16 }],
  // Its fees have the nonce in decimals: 10 must not become 16.
  [103, CoinType.ETC, { ...legacy, nonce: '10' }, { type: 0, chainId: 61n, nonce: 10 }],
])('firmware %i signs a payment of %s', async (seVersion, coinType, fee, expected) => {
  holdCard({ seVersion });
  // Ethers recovers the sender from the signature, so a match of "from" proves that the right key
  // has signed these very fields.
  const signed = Transaction.from(await sign(paymentOf(coinType, fee)));
  expect(signed).toMatchObject({
    from: addresses[coinType],
    to: RECIPIENT,
    value: 15n * 10n ** 17n,
    ...expected,
  });
});

test.each([103, 16])(
  'a card that is taken away at any command, firmware %i, signs the same payment when it is held again',
  async seVersion => {
    const rawData = paymentOf(CoinType.ETH, eip1559);
    holdCard({ seVersion });
    // The yardstick: the same request, signed without any disturbance.
    const undisturbed = await sign(rawData);
    await disturbEveryStep(
      ['lost before', 'lost after'],
      () => holdCard({ seVersion }),
      async (_, disturbance) => {
        const first = await sign(rawData).catch(() => undefined);
        const { at } = disturbance() ?? {};
        // Signing has to fail in exactly those runs in which the card was taken away; `at` names
        // the step in the failure message.
        expect(first === undefined, at).toBe(!!at);
        // After a failure, the same request is signed again with the card held once more.
        const signed = first ?? (await sign(rawData));
        // The hash leaves the signature out, so this compares what was signed; the next line
        // checks by whom.
        expect(Transaction.from(signed).unsignedHash, at).toBe(Transaction.from(undisturbed).unsignedHash);
        expect(Transaction.from(signed).from, at).toBe(addresses[CoinType.ETH]);
      },
    );
  },
);

const message = (): EvmRawData => ({
  coinType: CoinType.ETH,
  dataType: EthDataType.Message,
  fromAddress: addresses[CoinType.ETH] ?? '',
  toAddress: '',
  amount: '0',
  data: 'Hello',
});

test('a message is signed by any card of the set, and by none of another wallet', async () => {
  // A different card ID than the one that the wallet was created for, but with the same seed.
  holdCard({ cardId: 'QDR0000002' });
  expect(verifyMessage('Hello', await sign(message()))).toBe(addresses[CoinType.ETH]);
  // This card has a wallet too, but its seed comes from another phrase, so its key can't belong to
  // the address in the request.
  holdCard({ main: { ...walletRegisters, seeds: seedsOf(OTHER_PHRASE) } });
  await expect(sign(message())).rejects.toThrow('does not hold the key of the from address');
});
