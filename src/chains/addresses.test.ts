/** The phone's wallet and the cards, with one phrase, beside what each chain's own library makes of it. */

import { Account } from '@aptos-labs/ts-sdk';
import { addressFormat, networks, payments, address as utxoAddress } from '@bitgo/utxo-lib';
import {
  BaseAddress,
  Bip32PrivateKey,
  Credential,
  NetworkInfo,
} from '@emurgo/cardano-serialization-lib-nodejs';
import { Ed25519Keypair } from '@mysten/sui/keypairs/ed25519';
import { ed25519 } from '@noble/curves/ed25519.js';
import { Keyring } from '@polkadot/keyring';
import { bech32 } from '@scure/base';
import { HDKey } from '@scure/bip32';
import { mnemonicToEntropy, mnemonicToSeedSync } from '@scure/bip39';
import { wordlist } from '@scure/bip39/wordlists/english.js';
import { p2pkh, p2sh, p2tr, p2wpkh } from '@scure/btc-signer/payment.js';
import { hash160, NETWORK } from '@scure/btc-signer/utils.js';
import { Keypair as SolanaKeypair } from '@solana/web3.js';
import { Keypair as StellarKeypair } from '@stellar/stellar-base';
import { b58Encode, getPkhfromPk, PrefixV2 } from '@taquito/utils';
import { beginCell, Cell, contractAddress } from '@ton/core';
import { deriveEd25519Path } from '@ton/crypto';
import { HDNodeWallet } from 'ethers';
import IconSdk from 'icon-sdk-js';
import { PrivateKey } from 'kaspa-wasm';
import { deriveAddress as deriveRippleAddress } from 'ripple-keypairs';
import { knownPhrase } from 'simulators/card/prepared';
import { WALLET_CODE } from 'simulators/services/chains/tonContracts.table';
import { TronWeb } from 'tronweb';
import { expect, test } from 'vitest';
import { CoinMap } from '@/coins/coins.table';
import { isEvm } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { canHold } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { HELD_CARD, M_CARD, openTestWallets, PHONE, UVO_CARD } from './testing';

const wallets = openTestWallets();
/**
 * Derived without a passphrase. Libraries below that take the phrase itself have to do the same,
 * or their addresses differ.
 */
const seed = mnemonicToSeedSync(knownPhrase);

/**
 * The private key becomes a Buffer because callers need toString('hex'), which on a plain
 * Uint8Array would ignore the argument and give decimal numbers with commas.
 */
function keyAt(path: string) {
  const { publicKey, privateKey } = HDKey.fromMasterSeed(seed).derive(path);
  if (!publicKey || !privateKey) throw new Error(`No key at ${path}`);
  return { publicKey, privateKey: Buffer.from(privateKey) };
}
/** Every step is hardened. */
const ed25519KeyAt = (...path: number[]) => deriveEd25519Path(Buffer.from(seed), path);

const onEvm = (path: string) => HDNodeWallet.fromPhrase(knownPhrase, '', path).address;
/**
 * The address is the hash of the compressed public key, regrouped into 5-bit words for Bech32.
 * Chains with the same index differ only in the prefix.
 */
const onCosmos = (prefix: string, index: number) =>
  bech32.encode(prefix, bech32.toWords(hash160(keyAt(`m/44'/${index}'/0'/0/0`).publicKey)));
/**
 * The key comes from BIP-32 on secp256k1, so the keyring has to be of type ecdsa: another type
 * would make a different public key of the same 32 bytes.
 */
const onPolkadot = (ss58Format: number, index: number) =>
  new Keyring({ type: 'ecdsa', ss58Format }).addFromSeed(keyAt(`m/44'/${index}'/0'/0/0`).privateKey).address;
/**
 * SegWit nested in a script hash. The network supplies the version byte, and thereby the first
 * character of the address.
 */
const inScript = (network: typeof NETWORK, path: string) =>
  p2sh(p2wpkh(keyAt(path).publicKey, network), network).address;
/** Cards have the first one where BIP-32 has its key. */
const onStellar = () => StellarKeypair.fromRawEd25519Seed(keyAt("m/44'/148'/0'").privateKey).publicKey();

/**
 * Cardano derives its root key from the phrase's entropy, not from the BIP-39 seed, so keyAt is of
 * no use here. Adding 0x80000000 hardens a step: 1852 becomes 2147485500.
 */
function onCardano(): string {
  const account = [1852, 1815, 0].reduce(
    (key, level) => key.derive(0x80000000 + level),
    Bip32PrivateKey.from_bip39_entropy(mnemonicToEntropy(knownPhrase, wordlist), new Uint8Array()),
  );
  // Role 0 holds the payment keys and role 2 the stake key. A base address contains the hashes of
  // both, so a mistake in either one changes it.
  const [payment, stake] = [0, 2].map(role =>
    Credential.from_keyhash(account.derive(role).derive(0).to_public().to_raw_key().hash()),
  ) as [Credential, Credential];
  return BaseAddress.new(NetworkInfo.mainnet().network_id(), payment, stake).to_address().to_bech32();
}

/** Of a wallet of version 4, with the number that all of them have. */
async function onTon(): Promise<string> {
  const publicKey = ed25519.getPublicKey(await ed25519KeyAt(44, 607, 0));
  // The initial state of the contract: sequence number 0, the wallet's number, the public key and,
  // added below, a zero bit for an empty list of plugins. The address is a hash of code and data,
  // so each field, its width and its order count.
  const data = beginCell().storeUint(0, 32).storeUint(698983191, 32).storeBuffer(Buffer.from(publicKey));
  const code = Cell.fromBase64(WALLET_CODE);
  // The same account has a different text when bounceable, and the test compares texts.
  return contractAddress(0, { code, data: data.storeBit(false).endCell() }).toString({ bounceable: false });
}

/**
 * Functions, so that only the coins a card can hold are derived. EVM chains that use Ethereum's
 * path have no entry, and are left to judge.
 */
const JUDGES: Record<CoinType, () => string | undefined | Promise<string>> = {
  // Nested SegWit although the path starts with 44', which usually goes with legacy addresses.
  [CoinType.BTC]: () => inScript(NETWORK, "m/44'/0'/0'/0/0"),
  [CoinType.BTC49]: () => inScript(NETWORK, "m/49'/0'/0'/0/0"),
  [CoinType.BTC84]: () => p2wpkh(keyAt("m/84'/0'/0'/0/0").publicKey).address,
  // Taproot takes the x coordinate alone: without the leading parity byte, 32 of the 33 bytes
  // remain.
  [CoinType.BTC86]: () => p2tr(keyAt("m/86'/0'/0'/0/0").publicKey.subarray(1)).address,
  [CoinType.LTC]: () => inScript({ ...NETWORK, scriptHash: 0x32 }, "m/44'/2'/0'/0/0"),
  [CoinType.DOGE]: () => p2pkh(keyAt("m/44'/3'/0'/0/0").publicKey, { ...NETWORK, pubKeyHash: 0x1e }).address,
  [CoinType.BCH]() {
    // The default only satisfies the type, in which the output is optional.
    const { output = Buffer.of() } = payments.p2pkh({
      pubkey: Buffer.from(keyAt("m/44'/145'/0'/0/0").publicKey),
    });
    return addressFormat.fromOutputScriptWithFormat(output, 'cashaddr', networks.bitcoincash);
  },
  [CoinType.ZEC]() {
    const { output = Buffer.of() } = payments.p2pkh({
      pubkey: Buffer.from(keyAt("m/44'/133'/0'/0/0").publicKey),
    });
    return utxoAddress.fromOutputScript(output, networks.zcash);
  },
  [CoinType.KAS]: () =>
    new PrivateKey(keyAt("m/44'/111111'/0'/0/0").privateKey.toString('hex'))
      .toKeypair()
      .toAddress('mainnet')
      .toString(),
  [CoinType.ETC]: () => onEvm("m/44'/61'/0'/0/0"),
  // Flare and Songbird share one path, so both have the same address.
  [CoinType.FLR]: () => onEvm("m/44'/554'/0'/0/0"),
  [CoinType.SGB]: () => onEvm("m/44'/554'/0'/0/0"),
  [CoinType.TRX]: () => TronWeb.fromMnemonic(knownPhrase).address,
  [CoinType.XRP]: () =>
    deriveRippleAddress(Buffer.from(keyAt("m/44'/144'/0'/0/0").publicKey).toString('hex')),
  [CoinType.XLM]: onStellar,
  [CoinType.KAU]: onStellar,
  [CoinType.KAG]: onStellar,
  [CoinType.ADA]: onCardano,
  [CoinType.SOL]: async () => SolanaKeypair.fromSeed(await ed25519KeyAt(44, 501, 0, 0)).publicKey.toBase58(),
  [CoinType.TON]: onTon,
  [CoinType.SUI]: () => Ed25519Keypair.deriveKeypair(knownPhrase).toSuiAddress(),
  [CoinType.APTOS]: () =>
    Account.fromDerivationPath({
      path: "m/44'/637'/0'/0'/0'",
      mnemonic: knownPhrase,
    }).accountAddress.toString(),
  // The key is first encoded with its Ed25519 prefix, from which getPkhfromPk tells the curve and
  // so the kind of address.
  [CoinType.XTZ]: async () =>
    getPkhfromPk(
      b58Encode(ed25519.getPublicKey(await ed25519KeyAt(44, 1729, 0, 0)), PrefixV2.Ed25519PublicKey),
    ),
  [CoinType.DOT]: () => onPolkadot(0, 354),
  [CoinType.KSM]: () => onPolkadot(2, 434),
  [CoinType.ATOM]: () => onCosmos('cosmos', 118),
  [CoinType.CROORG]: () => onCosmos('cro', 394),
  [CoinType.LUNA]: () => onCosmos('terra', 330),
  [CoinType.LUNC]: () => onCosmos('terra', 330),
  [CoinType.ICX]: () =>
    IconSdk.IconWallet.loadPrivateKey(keyAt("m/44'/74'/0'/0/0").privateKey.toString('hex')).getAddress(),
};

/**
 * A coin with neither an entry nor an EVM address gets undefined. The comparison then fails, so a
 * newly supported coin can't go unchecked.
 */
const judge = (coinType: CoinType) =>
  JUDGES[coinType]?.() ?? (isEvm(coinType) ? onEvm("m/44'/60'/0'/0/0") : undefined);

test.each([PHONE, UVO_CARD, HELD_CARD, M_CARD])(
  '%s has the addresses of the chains’ own libraries',
  async cardId => {
    // Cards differ in what they can hold, so each is compared for its own coins only.
    const coinTypes = Object.keys(CoinMap).filter(it => canHold(it, getQDFlowTypeByCardId(cardId)));
    const found: Record<string, string> = {};
    const expected: Record<string, unknown> = {};
    for (const coinType of coinTypes) {
      found[coinType] = (await wallets.open(cardId, coinType)).address;
      expected[coinType] = await judge(coinType);
    }
    // Comparing everything at once makes a failure list all the coins that differ, not just the
    // first.
    expect(found).toEqual(expected);
  },
);
