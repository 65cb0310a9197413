/** Token accounts: an owner has a separate account for each token. */
import {
  findAssociatedTokenAddress,
  TOKEN_2022_PROGRAM_ID,
  TOKEN_PROGRAM_ID,
} from 'coin-packages/solana/keys';
import { TOKEN_INFO } from 'maker-data/solana/tokens.table';
import { getTokenAddress } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { rememberTokenAccount } from '@/services/wallets/solanaTokenAccounts';
import { addressActions } from '@/state/address';
import { selectDomainState } from '@/state/hooks';
import { getStore } from '@/state/store';
import { getSolanaNode } from './connection';

export const isTokenProgram = (programId: string | undefined): boolean =>
  programId === TOKEN_PROGRAM_ID || programId === TOKEN_2022_PROGRAM_ID;

/** All official tokens use the original SPL Token program. */
const OFFICIAL = new Set(TOKEN_INFO.map(({ address }) => address));

/** The token's program. It never changes, so it is fetched once, and only for tokens that people have added. */
export async function getTokenProgramId(mint: string): Promise<string> {
  if (!mint) throw new Error('TokenProgramId not found for invalid contractAddress');
  if (OFFICIAL.has(mint)) return TOKEN_PROGRAM_ID;
  const store = getStore();
  const known = selectDomainState(store.getState()).address.splTokenProgramIds[mint];
  if (known) return known;
  const owner = (await getSolanaNode().getAccountInfo(mint))?.owner;
  if (!owner || !isTokenProgram(owner)) throw new Error(`TokenProgramId not found for ${mint}`);
  store.dispatch(addressActions.splTokenProgramIdAdd({ contractAddress: mint, tokenProgramId: owner }));
  return owner;
}

/** The offset of the decimals in a mint account, for both token programs. */
const DECIMALS_AT = 44;

export const readMintDecimals = (data: Uint8Array | undefined): number | undefined => data?.[DECIMALS_AT];

export async function fetchMintDecimals(mint: string): Promise<number> {
  const decimals = readMintDecimals((await getSolanaNode().getAccountInfo(mint))?.data);
  if (decimals === undefined) throw new Error(`fetchMintDecimals >>> ${mint} is no token`);
  return decimals;
}

export async function findTokenAccount(tokenCoinType: CoinType, owner: string): Promise<string> {
  const mint = getTokenAddress(tokenCoinType);
  const account = findAssociatedTokenAddress(owner, mint, await getTokenProgramId(mint));
  rememberTokenAccount(tokenCoinType, owner, account);
  return account;
}
