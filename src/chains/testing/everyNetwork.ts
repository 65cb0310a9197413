/** A payment on each kind of network, from the phone's wallet or a card, and what the ledger says of it. */

import { getBalance } from 'simulators/services/coin/accounts';
import { findAsset, tokensOf } from 'simulators/services/coin/assets';
import type { ServicesControl } from 'simulators/services/control';
import { AddressEntityFactory } from '@/coins/addressEntity';
import { getApiCoinSymbol } from '@/coins/backendSymbols';
import { getMainCoin, getTokenAddress, getTokenType, isToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { sumStaked } from '@/services/staking/stakeAssets';
import { getStakeService } from '@/services/staking/stakeService';
import { BigNumber } from '@/utils/decimal';
import { createRawDataForSending } from '../createRawDataForSending';
import { findTokenAccount } from '../solana/tokenAccounts';
import { getStakingRoad } from '../stakingRoads';
import { HELD_CARD, PHONE, reach, type TestWallets } from '../testing';
import { XtzRawDataMapper } from '../tezos/xtzRawData';
import { findCoinFacts } from '../wallet/coinFacts';
import type { RawData } from '../wallet/rawData';
import type { Wallet } from '../wallet/wallet';

/** A payment that somebody makes in a test. */
export interface Case {
  /**
   * Either the chain's own coin or a token on it; the chain, the token ID and the paying address
   * are all derived from this.
   */
  coinType: CoinType;
  /**
   * If it is left out, the phone's wallet pays.
   */
  cardId?: string;
  /**
   * Empty for a stake, where no recipient is funded and the validator comes from the offer.
   */
  toAddress: string;
  /**
   * In whole coins or tokens, as typed into a form. It also sets how much money the payer is given
   * before the test.
   */
  amount: string;
  /** What the network asks for by its own rules: no signature names it, and so none can bound it. */
  unsigned?: number;
  /** Lies that nothing here can uncover. */
  except?: RegExp;
  /**
   * Goes into the sending form; a stake doesn't use it.
   */
  memoOrTag?: string;
  /** It isn't paid to anybody, but staked with the first who is offered. */
  isStake?: true;
}

const TRON = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const SUI_USDC = '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC';
const SOLANA_USDC = 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v';
const TON_USDT = 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs';
const CARDANO_USDM = 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d';
const ACCOUNT = `0x${'5e'.repeat(32)}`;
const ADA =
  'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9';

/**
 * A case without a cardId is paid from the phone's wallet. A recipient must be a valid address of
 * its network, because it receives money before the payment does.
 */
export const CASES: Record<string, Case> = {
  TRX: { coinType: CoinType.TRX, toAddress: TRON, amount: '5', unsigned: 0.268 },
  'USDT on Tron': { coinType: CoinType.TRX_USDT, toAddress: TRON, amount: '5', unsigned: 0.345 },
  SOL: {
    coinType: CoinType.SOL,
    toAddress: 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL',
    amount: '0.5',
  },
  'USDC on Solana': {
    coinType: getTokenType(CoinType.SOL, SOLANA_USDC),
    toAddress: 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL',
    amount: '0.5',
  },
  SUI: { coinType: CoinType.SUI, toAddress: ACCOUNT, amount: '0.5' },
  'USDC on Sui': { coinType: getTokenType(CoinType.SUI, SUI_USDC), toAddress: ACCOUNT, amount: '0.5' },
  TON: {
    coinType: CoinType.TON,
    toAddress: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
    amount: '0.5',
    unsigned: 0.01,
  },
  'USDT on TON': {
    coinType: getTokenType(CoinType.TON, TON_USDT),
    toAddress: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
    amount: '2',
    memoOrTag: '4021',
  },
  XRP: { coinType: CoinType.XRP, toAddress: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17', amount: '5' },
  'RLUSD on the XRP Ledger': {
    coinType: CoinType.XRP_RLUSD,
    toAddress: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17',
    amount: '2',
    memoOrTag: '4021',
  },
  ETH: { coinType: CoinType.ETH, toAddress: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8', amount: '0.01' },
  'USDT on Ethereum': {
    coinType: CoinType.ETH_USDT,
    toAddress: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
    amount: '5',
  },
  'ETH on Base': {
    coinType: CoinType.BASE,
    toAddress: '0x70997970C51812dc3A010C7d01b50e0d17dc79C8',
    amount: '0.01',
  },
  BTC: {
    coinType: CoinType.BTC86,
    toAddress: 'bc1qcr8te4kr609gcawutmrza0j4xv80jy8z306fyu',
    amount: '0.001',
  },
  DOGE: {
    coinType: CoinType.DOGE,
    toAddress: 'DH5yaieqoZN36fDVciNyRueRGvGLR3mr7L',
    amount: '20',
    // Its signatures don't cover what the spent outputs are worth, and nobody tells who could be compared.
    except: /txParams\.\d+\.amount/,
  },
  BCH: {
    coinType: CoinType.BCH,
    toAddress: 'bitcoincash:qpm2qsznhks23z7629mms6s4cwef74vcwvy22gdx6a',
    amount: '0.01',
  },
  KAS: {
    coinType: CoinType.KAS,
    toAddress: 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335',
    amount: '20',
  },
  ADA: { coinType: CoinType.ADA, toAddress: ADA, amount: '5' },
  'USDM on Cardano': { coinType: buildAdaTokenCoinType(CARDANO_USDM), toAddress: ADA, amount: '2' },
  LTC: {
    coinType: CoinType.LTC,
    cardId: HELD_CARD,
    toAddress: 'LKzTMsX4SPZuU6cW6wEArfQieRMqNfjdzH',
    amount: '0.05',
  },
  ZEC: {
    coinType: CoinType.ZEC,
    cardId: HELD_CARD,
    toAddress: 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni',
    amount: '0.05',
  },
  XLM: { coinType: CoinType.XLM, cardId: HELD_CARD, toAddress: STELLAR, amount: '5' },
  KAU: { coinType: CoinType.KAU, cardId: HELD_CARD, toAddress: STELLAR, amount: '5' },
  DOT: {
    coinType: CoinType.DOT,
    cardId: HELD_CARD,
    toAddress: '15oF4uVJwmo4TdGW7VfQxNLavjCXviqxT9S1MgbjMNHr6Sp5',
    amount: '5',
    unsigned: 0.0021,
  },
  ATOM: {
    coinType: CoinType.ATOM,
    cardId: HELD_CARD,
    toAddress: 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh',
    amount: '5',
  },
  LUNA: {
    coinType: CoinType.LUNA,
    cardId: HELD_CARD,
    toAddress: 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh',
    amount: '5',
  },
  XTZ: {
    coinType: CoinType.XTZ,
    cardId: HELD_CARD,
    toAddress: 'tz1VSUr8wwNhLAzempoch5d6hLRiTh8Cjcjb',
    amount: '5',
  },
  APTOS: { coinType: CoinType.APTOS, cardId: HELD_CARD, toAddress: ACCOUNT, amount: '0.5' },
  'TRX, staked': { coinType: CoinType.TRX, toAddress: '', amount: '5', unsigned: 0.268, isStake: true },
  'SOL, staked': { coinType: CoinType.SOL, toAddress: '', amount: '2', isStake: true },
  'ETH, staked': { coinType: CoinType.ETH, toAddress: '', amount: '0.5', isStake: true },
  ICX: {
    coinType: CoinType.ICX,
    cardId: HELD_CARD,
    toAddress: 'hx0000000000000000000000000000000000000001',
    amount: '5',
  },
};

/**
 * A case after prepare: the card is settled, and fromAddress is the address of the opened wallet.
 */
export interface Payment extends Case {
  cardId: string;
  wallet: Wallet;
  fromAddress: string;
}

/**
 * Asks about the payer's address alone. It wants errors thrown, so that a failed request isn't
 * taken for an address without stakes.
 */
const askPositions = ({ cardId, coinType, fromAddress }: Payment) =>
  getStakeService().fetchDelegationList(cardId, {
    delegationRequests: [{ coinType, addresses: [fromAddress] }],
    shouldThrowError: true,
  });

/**
 * Makes the staking request from the first validator of the first offer. Existing positions are
 * fetched beforehand because they are part of the order. Without an offer or a validator it
 * throws, so the case fails here and not later with a half-filled request.
 */
async function toStake(payment: Payment): Promise<RawData> {
  const { fromAddress: address, coinType, amount } = payment;
  const positions = await askPositions(payment);
  const [offer] = await getStakeService().fetchCoinListNoThrow([coinType]);
  const [validator] = offer?.validators ?? [];
  if (!offer || !validator) throw new Error('nothing is offered');
  const holder = { address, index: 0, keyId: '' };
  const order = { coinType, holder, amount, validator, offer, positions };
  // The second argument rejects when called: a road that needs that call fails the test instead of
  // going on with an invented answer.
  return (await getStakingRoad(coinType).stake(order, () => Promise.reject(new Error('no call')))).rawData;
}

/** As the screens do it: the sheet shows what comes back, and nothing else. */
export async function confirm(payment: Payment): Promise<RawData> {
  const { wallet, fromAddress, coinType, toAddress, amount, memoOrTag, isStake } = payment;
  // The blank symbol and the 0 decimals are defaults that the coin's facts, spread after them,
  // replace where they have these fields.
  const form = isStake
    ? await toStake(payment)
    : createRawDataForSending({
        walletEntity: { symbol: '', decimals: 0, ...findCoinFacts(coinType, wallet.cardId) },
        selectedAddress: AddressEntityFactory.createAddressEntity(getMainCoin(coinType), 0, fromAddress),
        coinType,
        amount,
        toAddress,
        memoOrTag,
      });
  // The fee is estimated from the finished form and then added to it, so validation and signing
  // both see the request with its fee.
  const shown = { ...form, fee: await wallet.estimateTxFee(form) };
  // A stake has no recipient from the form to check, so it skips this step. For payments, the
  // balance comes from the wallet and not from the simulated ledger, as it would for a user.
  if (!isStake)
    await wallet.validateTxInputs(shown, { fromBalance: await wallet.getBalance(coinType, fromAddress) });
  return shown;
}

/**
 * The empty string stands for the chain's own coin. The maps that look returns use the same keys.
 */
export const tokenIdOf = (coinType: CoinType) => (isToken(coinType) ? getTokenAddress(coinType) : '');

/** Solana keeps each token in an account of its own. */
const placeOf = async (chain: string, tokenId: string, owner: string): Promise<string> =>
  chain === 'SOL' && tokenId ? findTokenAccount(getTokenType(CoinType.SOL, tokenId), owner) : owner;

/** All that an address has, by token, as the chain itself knows it. */
export async function look(coinType: CoinType, address: string): Promise<Map<string, BigNumber>> {
  const chain = getApiCoinSymbol(getMainCoin(coinType));
  const holdings = new Map<string, BigNumber>();
  // The empty ID puts the chain's own coin before its tokens; findAsset gets undefined for it.
  for (const id of ['', ...tokensOf(chain).map(({ contractAddress }) => contractAddress)]) {
    const asset = findAsset(chain, id || undefined);
    // An unknown asset gets no entry, which is why callers fall back to 0. Solana tokens are
    // looked up at their token account, since the owner's address holds just the coin.
    if (asset) holdings.set(id, new BigNumber(await getBalance(asset, await placeOf(chain, id, address))));
  }
  return holdings;
}

/** What has come to where it was to go. */
export async function getReceived(payment: Payment): Promise<BigNumber> {
  // Returns a total, not the size of one payment: a recipient's whole balance, or everything the
  // payer has staked. It includes what was there before, so take it before and after a payment and
  // compare the two.
  const { coinType, toAddress, isStake } = payment;
  if (isStake) return new BigNumber(sumStaked(await askPositions(payment)));
  return (await look(coinType, toAddress)).get(tokenIdOf(coinType)) ?? new BigNumber(0);
}

/** So that he can go on paying. */
export async function refill(
  services: ServicesControl,
  { coinType, fromAddress, amount }: Payment,
): Promise<void> {
  const chain = getApiCoinSymbol(getMainCoin(coinType));
  // A token payment needs the chain's coin for its fee too, so both are checked. For a coin both
  // IDs are empty, and the set reduces them to one round.
  for (const tokenId of new Set(['', tokenIdOf(coinType)])) {
    const has = (await look(coinType, fromAddress)).get(tokenId) ?? new BigNumber(0);
    // The money has to go where look reads it: for a Solana token, that is the token account.
    const address = await placeOf(chain, tokenId, fromAddress);
    const holding = { chain, address, amount: new BigNumber(amount).times(400).toFixed() };
    // Tops up below 20 payments' worth, with 400 payments' worth. For an amount of 5, a balance of
    // 99 brings 2000 more, while 100 is left alone. The coin that pays the fees is measured by the
    // same number, even when the amount is in a token.
    if (has.lt(new BigNumber(amount).times(20)))
      await services.fund({ ...holding, ...(tokenId && { tokenId }) });
  }
}

export async function signAndSend({ wallet, cardId }: Payment, shown: RawData): Promise<void> {
  // The card is reached for signing alone; sending starts once the signature is there. Both get
  // the same request, so what is sent is what was signed.
  await wallet.sendSignedTransaction(shown, await reach(cardId, () => wallet.signData({ rawData: shown })));
}

/** Opens the wallet with money for several payments, and a recipient who can be paid. */
export async function prepare(wallets: TestWallets, given: Case): Promise<Payment> {
  // The phone is the default here, and the payment below carries the chosen card on, so later
  // steps needn't decide again.
  const { coinType, cardId = PHONE, toAddress } = given;
  const { wallet, address: fromAddress } = await wallets.open(cardId, coinType);
  const payment = { ...given, cardId, wallet, fromAddress };
  // This comes before anything is sent: the Tezos step below already costs the payer a fee.
  await refill(wallets.services, payment);
  const chain = getApiCoinSymbol(getMainCoin(coinType));
  // Gives the recipient some of the chain's own coin, so that a small payment doesn't have to open
  // an account. A stake has no recipient, and its empty address must not be funded.
  if (toAddress) await wallets.services.fund({ chain, address: toAddress, amount: '10' });
  // It has let the token in.
  if (coinType === CoinType.XRP_RLUSD)
    await wallets.services.fund({ chain, address: toAddress, amount: '1', tokenId: tokenIdOf(coinType) });
  // Tezos takes nothing else from an address before it knows its key.
  if (coinType === CoinType.XTZ) {
    // The reveal is a request of its own, with its own fee estimate, and goes through the same
    // signing and sending as a payment. It is awaited, so the payment under test comes after it.
    const draft = XtzRawDataMapper.mapRevealRawData(payment);
    await signAndSend(payment, { ...draft, fee: await wallet.estimateTxFee(draft) });
  }
  return payment;
}
