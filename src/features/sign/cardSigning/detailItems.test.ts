/** Whoever compares the card's screen with the phone's finds each address on both, letter for letter. */

import { afterEach, expect, test } from 'vitest';
import { clearInFlightTracker } from '@/chains/cardano/inFlight';
import { ERC20EncodeUtils } from '@/chains/ethereum/erc20';
import { EthDataType } from '@/chains/ethereum/evmRawData';
import { M_CARD, openTestWallets, UVO_CARD } from '@/chains/testing';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getApiCoinSymbol, getTokenIdForApi } from '@/coins/backendSymbols';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { buildAdaTokenCoinType } from '@/coins/tokenId';
import { canSend } from '@/services/wallets/canHold';
import { getQDFlowTypeByCardId } from '@/utils/cardId';
import { REQUESTS_BY_KIND } from '../confirmation/gallery/kinds';
import { getDetailItems, readAmountOnCard } from './detailItems';

const wallets = openTestWallets();
// The tracker outlives a single test, so it is emptied after each one. Otherwise a payment from
// one case could still count as in flight in a later one.
afterEach(clearInFlightTracker);

const ETHEREUM = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
const TRON = 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq';
const SOLANA = 'GjJyeC1r2RgkuoCWMyPYkCWSGSGLcz266EaAkLA27AhL';
const TON = 'UQAREREREREREREREREREREREREREREREREREREREREREbvW';
const RIPPLE = 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17';
const STELLAR = 'GB3JDWCQJCWMJ3IILWIGDTQJJC5567PGVEVXSCVPEQOTDN64VJBDQBYX';
const COSMOS = 'cosmos1fl48vsnmsdzcv85q5d2q4z5ajdha8yu34mf0eh';
const TERRA = 'terra1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3nln0mh';
const CARDANO =
  'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9';
const SUI_USDC = '0xdba34672e30cb065b1f93e3ab55318768fd6fef66c15942c9f7cb846e2f900e7::usdc::USDC';
const USDM = 'c48cbb3d5e57ed56e276bc45f99ab39abe94e6cd7ac39fb402da47ad0014df105553444d';

/**
 * Checks one direction: each long string on the card must be among the phone's address rows, while
 * the phone may show more addresses than the card.
 */
function compare(wallet: Wallet, rawData: RawData, asked: string[][]): void {
  const cardDisplayType = wallet.getCardDisplayType(rawData);
  const { coinType } = rawData;
  const items = getDetailItems({ coinType, wallet, coinText: '', cardDisplayType, rawData });
  const onPhone = items.filter(({ isAddress }) => isAddress).map(({ content }) => content);
  // A run of 24 or more characters without a space counts as an address, so short labels and
  // amounts are passed over. Of "to 0x7099…" only the part after the space is taken.
  const onCard = asked.flat().flatMap(line => line.match(/\S{24,}/g) ?? []);
  // An empty list would make the next check pass for whatever the phone shows, so the card must
  // have shown at least one address.
  expect(onCard).not.toEqual([]);
  expect(onPhone).toEqual(expect.arrayContaining(onCard));
}

// Each row is a coin and the recipient to pay. Token rows mostly reuse the recipient of their
// chain's own coin. The expected spelling isn't listed, because the test compares the two screens
// with each other.
test.each<[CoinType, string]>([
  // Some addresses can be written in several ways, or in capitals, as in QR codes.
  [CoinType.BTC84, 'BC1QCR8TE4KR609GCAWUTMRZA0J4XV80JY8Z306FYU'],
  [CoinType.LTC, 'LKzTMsX4SPZuU6cW6wEArfQieRMqNfjdzH'],
  [CoinType.BCH, '1BpEi6DfDAUFd7GtittLSdBeYJvcoaVggu'],
  [CoinType.BCH, 'BITCOINCASH:QPM2QSZNHKS23Z7629MMS6S4CWEF74VCWVY22GDX6A'],
  [CoinType.KAS, 'kaspa:qr35ennsep3hxfe7lnz5ee7j5jgmkjswsn35ennsep3hxfe7ln35cdv0dy335'],
  [CoinType.ZEC, 't1gtRERLXEZ1xS4fPMnR1K8DyHCHUjAgWni'],
  [CoinType.ETH, ETHEREUM.toLowerCase()],
  [CoinType.ETH, ETHEREUM.toUpperCase()],
  [CoinType.ETH_USDT, ETHEREUM],
  [CoinType.ETC, ETHEREUM],
  [CoinType.TRX, TRON],
  [CoinType.TRX_USDT, TRON],
  [CoinType.SOL, SOLANA],
  [getTokenType(CoinType.SOL, 'EPjFWdd5AufqSSqeM2qN1xzybapC8G4wEGGkZwyTDt1v'), SOLANA],
  [CoinType.SUI, `0x${'5E'.repeat(32)}`],
  [getTokenType(CoinType.SUI, SUI_USDC), `0x${'5e'.repeat(32)}`],
  [CoinType.APTOS, `0x${'5E'.repeat(32)}`],
  [CoinType.APTOS, '0xA'],
  [CoinType.TON, `0:${'11'.repeat(32)}`],
  [getTokenType(CoinType.TON, 'EQCxE6mUtQJKFnGfaROTKOt1lZbDiiX1kCixRv7Nw2Id_sDs'), TON],
  [CoinType.XRP, RIPPLE],
  [CoinType.XRP_RLUSD, RIPPLE],
  [CoinType.XLM, STELLAR],
  [CoinType.KAU, STELLAR],
  [CoinType.DOT, '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY'],
  [CoinType.KSM, '5GrwvaEF5zXb26Fz9rcQpDWS57CtERHpNehXCPcNoHGKutQY'],
  [CoinType.ATOM, COSMOS.toUpperCase()],
  [CoinType.CROORG, 'cro1fl48vsnmsdzcv85q5d2q4z5ajdha8yu3dqpk9x'],
  [getTokenType(CoinType.LUNC, 'krw'), TERRA],
  [CoinType.ADA, CARDANO.toUpperCase()],
  [buildAdaTokenCoinType(USDM), CARDANO],
  [CoinType.ICX, 'hx0000000000000000000000000000000000000001'],
])('%s to %s', async (coinType, toAddress) => {
  // A card that can't send the coin is skipped, so a row runs for one card or for both.
  for (const cardId of [UVO_CARD, M_CARD].filter(id => canSend(coinType, getQDFlowTypeByCardId(id)))) {
    const { wallet, address } = await wallets.open(cardId, coinType);
    const money = { chain: getApiCoinSymbol(coinType), amount: '50', address };
    const tokenId = getTokenIdForApi(coinType);
    await wallets.services.fund(money);
    // A token payment gets a second 50 under the token's id, so that the balance without an id is
    // there for the fee. Only 2 are sent, which leaves plenty of room.
    if (tokenId) await wallets.services.fund({ ...money, tokenId });
    // The raw data and the card's questions come from the same payment, so both screens are
    // compared for one request.
    const { rawData, asked } = await wallets.pay(cardId, { coinType, amount: '2', toAddress });
    compare(wallet, rawData, asked);
  }
});

// For a contract call on an EVM chain, readAmountOnCard passes on the amount of the raw data, so
// the expected numbers are the coins sent along with the call.
test.each([
  ['Stake', '5'],
  // The contract gives these back.
  ['Unstake', '0'],
  ['Withdraw', '0'],
])('of the call "%s", the card shows an amount of %s ETH', async (name, amount) => {
  // The requests are those of the confirmation gallery, found by chain and name, such as "ETH:
  // Stake".
  const rawData = REQUESTS_BY_KIND[`ETH: ${name}`] as RawData;
  const { wallet } = await wallets.open(UVO_CARD, CoinType.ETH);
  expect(await readAmountOnCard(CoinType.ETH, wallet, rawData)).toMatchObject({ amount, symbol: 'ETH' });
});

// The call data reads like a transfer of 5 to one address, but the call goes to a different
// contract, and the raw data has no token info. The recipient on both screens must be the contract
// that is called.
test('a contract call that looks like a token transfer, but isn’t from a token', async () => {
  const data = ERC20EncodeUtils.encodeTokenTransfer(CoinType.ETH, ETHEREUM, '5', 0);
  const toAddress = '0x000000000022D473030F116dDEE9F6B43aC78BA3';
  for (const cardId of [UVO_CARD, M_CARD]) {
    const { wallet, address: fromAddress } = await wallets.open(cardId, CoinType.ETH);
    const call = { coinType: CoinType.ETH, index: 0, fromAddress, toAddress, amount: '0', data };
    const draft = { ...call, dataType: EthDataType.SmartContract };
    // The fee is estimated from the finished draft, because the estimate needs the call's data and
    // recipient, and is then added for signing.
    const rawData = { ...draft, fee: await wallet.estimateTxFee(draft) };
    const { asked } = await wallets.sign(cardId, rawData);
    // This compares whole lines, so the card has to show exactly this text, including the capitals
    // in the address.
    expect(asked.flat()).toContain(`to ${toAddress}`);
    compare(wallet, rawData, asked);
  }
});
