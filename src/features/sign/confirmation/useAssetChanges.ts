/*
 * Works out which coins and tokens a request moves, for the confirmation to show. The hook asks
 * again when the coin type, wallet or request changes, and holds the last answer in state. An
 * approval counts only the coins sent along, an ERC-20 transfer is decoded here, and the rest is
 * left to the wallet. A failure is reported and leaves the state as it was.
 */
import { isErc20Transfer } from 'coin-packages/ethereum/erc20';
import { useState } from 'react';
import { ERC20DecodeUtils } from '@/chains/ethereum/erc20';
import { type AssetChange, AssetChangeType, TokenType } from '@/chains/wallet/assetChange';
import { CardDisplayType, isApproveUiDisplayType } from '@/chains/wallet/kinds';
import type { RawData } from '@/chains/wallet/rawData';
import type { Wallet } from '@/chains/wallet/wallet';
import { getMainCoin, getTokenType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { BigNumber } from '@/utils/decimal';
import { useAnswerEffect } from '@/utils/hooks/useAnswerEffect';
import { findTokenFacts } from './tokenFacts';

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  rawData: RawData;
}

/**
 * One shared array, so that an answer without changes keeps the identity of the first state and
 * React has nothing to draw anew.
 */
const NO_CHANGES: AssetChange[] = [];

/**
 * An empty amount counts as 0, and so does "0.00".
 */
const isNothing = ({ amount }: { amount: string }): boolean => new BigNumber(amount || 0).isZero();

const sending = (coinType: CoinType, symbol: string, amount: string): AssetChange => ({
  coinType,
  symbol,
  amount,
  logoUrl: null,
  changeType: AssetChangeType.Send,
  tokenType: TokenType.Coin,
});

/** Any contract can be called with coins, also one that calls itself a token. */
async function deriveSentCoins({ coinType, wallet, rawData }: Request): Promise<AssetChange[]> {
  if (isNothing(rawData)) return NO_CHANGES;
  const mainCoin = getMainCoin(coinType);
  return [sending(mainCoin, await wallet.getSymbol(mainCoin), rawData.amount)];
}

async function deriveTokenTransfer(request: Request, data: string): Promise<AssetChange[]> {
  const { coinType, wallet, rawData } = request;
  // If the request names only the main coin, the token is the contract that it calls.
  const token = isToken(coinType) ? coinType : getTokenType(coinType, rawData.toAddress);
  const facts = await findTokenFacts(token, wallet, rawData);
  if (!facts) throw new Error(`no decimals of coinType=${token}`);
  const amount = ERC20DecodeUtils.decodeErc20TransferAmount(data, facts.decimals);
  // A transfer of 5 tokens with 0.1 coins attached gives two entries, the token first.
  return [sending(token, facts.symbol, amount), ...(await deriveSentCoins(request))];
}

/** What the request itself says that it moves. */
export async function deriveAssetChanges(request: Request): Promise<AssetChange[]> {
  const { coinType, wallet, rawData } = request;
  // This has to come before the look at the call data, since an approval moves no tokens yet.
  if (isApproveUiDisplayType(wallet.getUiDisplayType(rawData)) || !wallet.shouldGenAssetChanges(rawData))
    return deriveSentCoins(request);
  if (rawData.data && isErc20Transfer(rawData.data)) return deriveTokenTransfer(request, rawData.data);
  const changes = await wallet.genAssetChanges({ rawData, coinType });
  // Outside smart calls, an amount of 0 stays in the list.
  if (wallet.getCardDisplayType(rawData) !== CardDisplayType.Smart) return changes;
  // A contract call that moves no coins says nothing by an amount of 0.
  return changes.filter(change => !isNothing(change));
}

export function useAssetChanges({ coinType, wallet, rawData }: Request): AssetChange[] {
  const [changes, setChanges] = useState(NO_CHANGES);
  useAnswerEffect(
    {
      ask: () => deriveAssetChanges({ coinType, wallet, rawData }),
      onAnswer: setChanges,
      onError(error) {
        console.log('useAssetChanges >>> error = ', error);
        reportErrorToSentry(error, SentryDomain.Transaction, 'useAssetChanges');
      },
    },
    [coinType, wallet, rawData],
  );
  return changes;
}
