/** Tokens that somebody adds by their address: whatever can be added can be used. */
import { findAssociatedTokenAddress, TOKEN_2022_PROGRAM_ID } from 'coin-packages/solana/keys';
import { OTHER_TOKENS } from 'simulators/services/coin/assets';
import { beforeAll, expect, test } from 'vitest';
import { chainAccess } from '@/app/start/chainAccess';
import { TokenInfoNetwork, TokenInfoNetworkVsCoinType } from '@/coins/backendSymbols.table';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { EVM_COINTYPE_TO_CHAINID_MAP } from '@/coins/evmChains.table';
import { OFFICIAL_TOKENS } from '@/coins/tokens.table';
import { useRecoverWalletsUseCase } from '@/features/coinRecovery/useRecoverWalletsUseCase';
import { mapApproval } from '@/features/swap/approval';
import { getSingleTokenInfo } from '@/services/backend/tokenInfo';
import { provideChainAccess } from '@/services/nodes/chainAccess';
import type { EvmFee } from './ethereum/evmRawData';
import { openTestWallets, PHONE } from './testing';
import { UiDisplayType } from './wallet/kinds';

/**
 * Both tests open their wallets from this one set.
 */
const wallets = openTestWallets();
beforeAll(() => provideChainAccess(chainAccess));

/**
 * The recipient wherever `RECIPIENTS` has no entry, and the spender in the approvals of the second
 * test.
 */
const EVM = '0x70997970C51812dc3A010C7d01b50e0d17dc79C8';
/**
 * Typed as if it covered every coin, but it holds only the chains with address forms of their own.
 * That's why the lookup falls back to `EVM`.
 */
const RECIPIENTS: Readonly<Record<CoinType, string>> = {
  [CoinType.TRX]: 'TBvJUBXorwBPzqvV38vjDgegj5Eh6g2Tsq',
  [CoinType.XRP]: 'r3AgF9mMBFtaLhKcg96weMhbbEFLZ3mx17',
  [CoinType.TON]: 'UQAREREREREREREREREREREREREREREREREREREREREREbvW',
  [CoinType.SUI]: `0x${'5e'.repeat(32)}`,
  [CoinType.SOL]: '7EcDhSYGxXyscszYEp35KHN8vvw3svAuLKTzXwCFLtV',
  [CoinType.ADA]:
    'addr1qyz85693g4fr8c55mfyxhae8j2u04pydxrgqr73vmwpx3a8927ysx5sftuw0dlft05dz3c7revpf7jx0xnlcjz3g69mqu2c0f9',
};

// Funds the wallet, adds the token through recovery, pays 2.5 of it, and then checks the token's
// symbol in the payment and the recipient's gain.
test.each(Object.values(TokenInfoNetwork))('an added token of %s is the one that is paid', async chain => {
  const network = TokenInfoNetworkVsCoinType[chain];
  const [listed] = OTHER_TOKENS[network] ?? [];
  // Without a token there would be nothing to test, so the test fails here with a clear reason.
  if (!listed) throw new Error(`The simulated ${chain} has no such token`);
  const { contractAddress: tokenId, symbol } = listed;
  const { wallet, address } = await wallets.open(PHONE, network);
  const toAddress = RECIPIENTS[network] ?? EVM;
  // On Solana, an account of its own holds each token. On the XRP Ledger, whoever holds one accepts it.
  const holders =
    network === CoinType.SOL
      ? [findAssociatedTokenAddress(address, tokenId, TOKEN_2022_PROGRAM_ID)]
      : [address, toAddress];
  // Without a `tokenId`, this funds the main coin, which has to cover the fee.
  await wallets.services.fund({ chain, address, amount: '500' });
  // Each holder gets 5, twice what is paid below. Except on Solana, the recipient gets them too.
  for (const holder of holders) await wallets.services.fund({ chain, tokenId, address: holder, amount: '5' });

  const token = getTokenType(network, tokenId);
  // What the backend tells of the token is handed to recovery under the token's type, as the only
  // description of it that recovery gets here.
  const told = await getSingleTokenInfo({ network: chain, address: tokenId });
  await useRecoverWalletsUseCase().recoverWallets(PHONE, [token], { [token]: told });
  const balanceOf = async () => Number(await wallet.getBalance(token, toAddress));
  // Read before paying, because the recipient may already hold tokens: 5 then has to become 7.5.
  const before = await balanceOf();
  const { rawData, fee } = await wallets.pay(PHONE, { coinType: token, amount: '2.5', toAddress });
  // Some chains keep the token's description in the request, others in the fee. If both lack it,
  // undefined doesn't match the symbol and the test fails.
  expect((rawData.tokenInfo ?? (fee as EvmFee).tokenInfo)?.symbol).toBe(symbol);
  // The balances are floating-point numbers here, so they are compared to six decimal places, not
  // exactly.
  expect(await balanceOf()).toBeCloseTo(before + 2.5, 6);
});

/**
 * Approvals are a matter of EVM chains, so the others are left out.
 */
const evmNetworks = Object.values(TokenInfoNetwork).filter(
  chain => TokenInfoNetworkVsCoinType[chain] in EVM_COINTYPE_TO_CHAINID_MAP,
);

test.each(evmNetworks)('on %s, an added token can be swapped away like an official one', async chain => {
  const network = TokenInfoNetworkVsCoinType[chain];
  const { wallet, address } = await wallets.open(PHONE, network);
  // The first token of each list; either may be undefined and is then dropped by the `flatMap`
  // below.
  const [added, official] = [OTHER_TOKENS, OFFICIAL_TOKENS].map(tokens => tokens[network]?.[0]);
  const tokenId = added?.contractAddress ?? '';
  const token = getTokenType(network, tokenId);
  const told = await getSingleTokenInfo({ network: chain, address: tokenId });
  await useRecoverWalletsUseCase().recoverWallets(PHONE, [token], { [token]: told });

  // An ERC-20 `approve` call: the selector, the spender's 40 hex digits padded with zeros to 64,
  // then 64 times "f", the largest amount that 256 bits can hold.
  const data = `0x095ea7b3${EVM.slice(2).padStart(64, '0')}${'f'.repeat(64)}`;
  for (const { contractAddress: to, unit: decimals } of [added, official].flatMap(token => token ?? [])) {
    const coinType = getTokenType(network, to);
    // An allowance of 0 is less than 2.5, so an approval has to come out of this.
    const rawData = mapApproval(
      { provider: 'Exchange', approve: { allowance: '0' }, approveTransaction: { to, data } },
      { coinType, decimals, amount: '2.5', fromAddress: { address, index: 0 } },
    )?.approveRawData;
    if (!rawData) throw new Error('There is nothing to approve');
    expect(wallet.findObstacle(rawData)).toBeUndefined();
    expect(wallet.getUiDisplayType(rawData)).toBe(UiDisplayType.Approve);
    // An approval by itself moves nothing: the list of changes must be empty, and the call must
    // still count as understood.
    expect(await wallet.readMovedAssets({ rawData, coinType })).toEqual({
      assetChanges: [],
      isOpaque: false,
    });
  }
});
