/** Turns the accounts before and after a simulation into asset changes of the signer. */
import { base58, base64 } from '@scure/base';
import { SYSTEM_PROGRAM_ID } from 'coin-packages/solana/keys';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { requireCoin } from '@/services/coins/coinLookup';
import { ByteReader } from '@/utils/byteReader';
import { BigNumber } from '@/utils/decimal';
import { type AssetChange, AssetChangeType, TokenType } from '../../wallet/assetChange';
import { isTokenProgram } from '../tokenAccounts';

/** Amounts are in the smallest unit. For SOL, the address is that of the system program. */
export interface SimulatedAsset {
  tokenAddress: string;
  value: string;
}

/** A balance, or its change, which can be negative. */
export interface UserAsset extends SimulatedAsset {
  decimals: number;
  symbol: string;
  iconUrl?: string;
}

export interface TokenInformation {
  address: string;
  decimals: string;
  symbol: string;
  iconUrl?: string;
}

export interface SimulatedAccount {
  owner: string;
  lamports: number;
  data: readonly [text: string, encoding: string];
  /** Whether it is a program. */
  executable?: boolean;
  /** How many bytes it has, also where only the first ones are known. */
  space?: number;
}

const TOKEN_ACCOUNT_BYTES = 165;
/** An account that several people share. It holds no tokens, but can be read as if it did. */
const MULTISIG_BYTES = 355;
/** With extensions, the kind of an account follows what it has in common with others. */
const TOKEN_ACCOUNT_KIND = 2;
const KEY_BYTES = 32;

const isTokenAccount = ({ length, [TOKEN_ACCOUNT_BYTES]: kind }: Uint8Array): boolean =>
  length === TOKEN_ACCOUNT_BYTES || (length !== MULTISIG_BYTES && kind === TOKEN_ACCOUNT_KIND);

/** Both token programs use this layout. */
export function readTokenAccount({ owner: program, lamports, data }: SimulatedAccount) {
  const bytes = base64.decode(data[0]);
  if (!isTokenProgram(program) || !isTokenAccount(bytes)) throw new Error('no account for tokens');
  const reader = new ByteReader(bytes);
  const readKey = () => base58.encode(reader.take(KEY_BYTES));
  const readOptionalKey = () => {
    const isThere = reader.little(4) === 1n;
    const key = readKey();
    return isThere ? key : undefined;
  };
  const [mint, owner] = [readKey(), readKey()];
  const amount = String(reader.little(8));
  const delegate = readOptionalKey();
  // Whether it is frozen.
  reader.take(1);
  const wrapsSol = reader.little(4) === 1n;
  reader.take(8);
  return {
    mint,
    owner,
    amount,
    /** In lamports. Whoever closes the account gets it. */
    deposit: lamports - (wrapsSol ? Number(amount) : 0),
    /** May transfer up to this amount. */
    delegate,
    delegatedAmount: reader.little(8),
    /** May close the account and receive the SOL in it. */
    closeAuthority: readOptionalKey(),
  };
}

/** Undefined for any other account. */
export function findTokenAccount(account: SimulatedAccount | null | undefined) {
  if (!account || !isTokenProgram(account.owner)) return undefined;
  try {
    return readTokenAccount(account);
  } catch {
    return undefined;
  }
}

export const SimulatedUserAssetsParser = {
  parseNativeAssets: (
    accounts: readonly (SimulatedAccount | null | undefined)[],
    userIndex: number,
  ): SimulatedAsset[] => [
    { tokenAddress: SYSTEM_PROGRAM_ID, value: String(accounts[userIndex]?.lamports ?? 0) },
  ],

  /** One entry for each token in these accounts. */
  parseTokenAssets(accounts: readonly SimulatedAccount[]): SimulatedAsset[] {
    const assets = accounts
      .filter(({ owner }) => isTokenProgram(owner))
      .flatMap(account => SimulatedUserAssetsParser.unpackTokenAccount(account) ?? []);
    return SimulatedUserAssetsParser.removeZeroValue(SimulatedUserAssetsParser.deduplicate(assets));
  },

  unpackTokenAccount(account: SimulatedAccount): SimulatedAsset | undefined {
    try {
      const { mint, amount } = readTokenAccount(account);
      return { tokenAddress: mint, value: amount };
    } catch (error) {
      console.log('SimulatedUserAssetsParser get an error=', error);
      return undefined;
    }
  },

  deduplicate(assets: readonly SimulatedAsset[]): SimulatedAsset[] {
    const sums = new Map<string, BigNumber>();
    for (const { tokenAddress, value } of assets)
      sums.set(tokenAddress, (sums.get(tokenAddress) ?? new BigNumber(0)).plus(value));
    return [...sums].map(([tokenAddress, sum]) => ({ tokenAddress, value: sum.toFixed() }));
  },

  removeZeroValue: (assets: readonly SimulatedAsset[]): SimulatedAsset[] =>
    assets.filter(({ value }) => !new BigNumber(value).isZero()),
};

export const CurrentUserAssetsParser = {
  parseNativeAssets(
    accounts: readonly (SimulatedAccount | null | undefined)[],
    userIndex: number,
  ): UserAsset[] {
    const { decimals, symbol } = requireCoin(CoinType.SOL, 'CurrentUserAssetsParser');
    const value = String(accounts[userIndex]?.lamports ?? 0);
    return [{ tokenAddress: SYSTEM_PROGRAM_ID, value, decimals, symbol }];
  },

  /** One for each simulated token, in the same order. */
  parseTokenAssets: (
    held: readonly SimulatedAsset[],
    simulated: readonly SimulatedAsset[],
    tokens: readonly TokenInformation[],
  ): UserAsset[] =>
    simulated
      .filter(({ tokenAddress }) => tokenAddress !== SYSTEM_PROGRAM_ID)
      .map(({ tokenAddress }) => {
        const known = tokens.find(({ address }) => address === tokenAddress);
        return {
          tokenAddress,
          value: held.find(asset => asset.tokenAddress === tokenAddress)?.value ?? '0',
          decimals: Number.parseInt(known?.decimals ?? '0', 10),
          symbol: known?.symbol ?? 'Token',
          iconUrl: known?.iconUrl,
        };
      }),
};

export const AssetChangeCalculator = {
  calculate: (simulated: readonly SimulatedAsset[], current: readonly UserAsset[]): UserAsset[] =>
    simulated
      .map(asset => {
        const before = current.find(({ tokenAddress }) => tokenAddress === asset.tokenAddress);
        if (!before) throw new Error(`User Asset not found. simulatedAsset=${JSON.stringify(asset)}`);
        return { ...before, value: new BigNumber(asset.value).minus(before.value).toFixed() };
      })
      .filter(({ value }) => value !== '0'),
};

export const SimulateTxResultMapper = {
  fromUserAssets: (changes: readonly UserAsset[]): { assetChanges: AssetChange[] } => ({
    assetChanges: changes.map(({ tokenAddress, value, decimals, symbol, iconUrl }) => ({
      coinType: tokenAddress === SYSTEM_PROGRAM_ID ? CoinType.SOL : getTokenType(CoinType.SOL, tokenAddress),
      symbol,
      amount: moveDecimal(value.replace('-', ''), -decimals),
      changeType: value.startsWith('-') ? AssetChangeType.Send : AssetChangeType.Receive,
      tokenType: TokenType.Coin,
      logoUrl: iconUrl ?? null,
    })),
  }),
};
