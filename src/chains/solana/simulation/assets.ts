/** From what accounts hold before and after a trial to what that means for the one who signs. Pure, but for logs. */
import { base58, base64 } from '@scure/base';
import { SYSTEM_PROGRAM_ID } from 'coin-packages/solana/keys';
import { getTokenType } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { requireCoin } from '@/services/coins/coinLookup';
import { BigNumber } from '@/utils/decimal';
import { type AssetChange, AssetChangeType, TokenType } from '../../wallet/assetChange';
import { isTokenProgram } from '../tokenAccounts';

/** Amounts are in the smallest unit. SOL goes by the address of the system's program. */
export interface SimulatedAsset {
  tokenAddress: string;
  value: string;
}

/** What somebody has, or how much that changes: then it can be negative. */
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
}

export interface ParsedAccount {
  lamports: number;
  data?:
    | {
        parsed?: {
          info?: { mint?: string; owner?: string; tokenAmount?: { amount: string; decimals: number } };
        };
      }
    | readonly string[];
}

const infoOf = ({ data }: ParsedAccount) => (data && 'parsed' in data ? data.parsed?.info : undefined);

const TOKEN_ACCOUNT_BYTES = 165;
const KEY_BYTES = 32;

/** Mint, owner (32 bytes each) and amount (8, little-endian) stand at its head. */
export function readTokenAccount({ owner: program, data }: SimulatedAccount) {
  const bytes = base64.decode(data[0]);
  if (!isTokenProgram(program) || bytes.length < TOKEN_ACCOUNT_BYTES)
    throw new Error('no account for tokens');
  const view = new DataView(bytes.buffer, bytes.byteOffset);
  return {
    mint: base58.encode(bytes.slice(0, KEY_BYTES)),
    owner: base58.encode(bytes.slice(KEY_BYTES, 2 * KEY_BYTES)),
    amount: String(view.getBigUint64(2 * KEY_BYTES, true)),
  };
}

export const SimulatedUserAssetsParser = {
  parseNativeAssets: (
    accounts: readonly (SimulatedAccount | null)[],
    userIndex: number,
  ): SimulatedAsset[] => [
    { tokenAddress: SYSTEM_PROGRAM_ID, value: String(accounts[userIndex]?.lamports ?? 0) },
  ],

  /** One for each token that is there. */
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
  parseNativeAssets(accounts: readonly (ParsedAccount | null)[], userIndex: number): UserAsset[] {
    const { decimals, symbol } = requireCoin(CoinType.SOL, 'CurrentUserAssetsParser');
    const value = String(accounts[userIndex]?.lamports ?? 0);
    return [{ tokenAddress: SYSTEM_PROGRAM_ID, value, decimals, symbol }];
  },

  /** One for each token that is there after the trial, in the same order. */
  parseTokenAssets: (
    accounts: readonly ParsedAccount[],
    simulated: readonly SimulatedAsset[],
    tokens: readonly TokenInformation[],
  ): UserAsset[] =>
    simulated
      .filter(({ tokenAddress }) => tokenAddress !== SYSTEM_PROGRAM_ID)
      .map(({ tokenAddress }) => CurrentUserAssetsParser.unpackTokenAccount(tokenAddress, accounts, tokens)),

  unpackTokenAccount(
    mint: string,
    accounts: readonly ParsedAccount[],
    tokens: readonly TokenInformation[],
  ): UserAsset {
    const amounts = accounts.flatMap(account => {
      const info = infoOf(account);
      return info?.mint === mint && info.tokenAmount ? info.tokenAmount : [];
    });
    const known = tokens.find(({ address }) => address === mint);
    return {
      tokenAddress: mint,
      value: amounts.reduce((sum, { amount }) => sum.plus(amount), new BigNumber(0)).toFixed(),
      decimals: amounts[0]?.decimals ?? Number.parseInt(known?.decimals ?? '0', 10),
      symbol: known?.symbol ?? 'Token',
      iconUrl: known?.iconUrl,
    };
  },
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
