import { useMemo } from 'react';
import { isErc20IncreaseAllowance } from '@/chains/ethereum/erc20';
import type { EvmRawData } from '@/chains/ethereum/evmRawData';
import { isApproveUiDisplayType, UiDisplayType } from '@/chains/wallet/kinds';
import type { Wallet } from '@/chains/wallet/wallet';
import { getTokenType, isToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { moveDecimal } from '@/coins/units';
import { reportErrorToSentry, SentryDomain } from '@/platform/errorReports/sentryWrapper';
import { useAnswer } from '@/ui/hooks/useAnswer';

export interface NftInfo {
  nftName?: string;
  /** Undefined for a whole collection. */
  nftTokenId?: string;
  nftImageUrl?: string;
  symbol?: string;
}

/** The allowance that this request grants. For NFTs, the amount texts are empty. */
export interface ApproveInfo {
  coinType: CoinType;
  symbol: string;
  /** In token units. */
  amount: string;
  /** What the wallet's own next step needs. With less, it would ask again, for a second fee. */
  leastAmount?: string;
  decimals: string;
  contract: string;
  requesterName?: string;
  /** The amount is added to the existing allowance. */
  isIncrease?: boolean;
  nftInfo?: NftInfo;
}

interface Request {
  coinType: CoinType;
  wallet: Wallet;
  defaultRawData: EvmRawData;
  /** In token units. If absent, the request's own amount is used. */
  userInputApproveAmount?: string;
}

type Question = Omit<Request, 'userInputApproveAmount'>;

/** Undefined if the contract doesn't provide its decimals. */
async function readApproval(question: Question): Promise<ApproveInfo | undefined> {
  const { coinType, wallet, defaultRawData: rawData } = question;
  const { toAddress: contract, tokenDetails } = rawData;
  if (wallet.getUiDisplayType(rawData) !== UiDisplayType.Approve) {
    const nftInfo = {
      nftName: tokenDetails?.name,
      nftImageUrl: tokenDetails?.imageUrl,
      symbol: tokenDetails?.symbol,
      nftTokenId: wallet.getNftApproveTokenId(rawData),
    };
    return { coinType, symbol: '', amount: '', decimals: '', contract, nftInfo };
  }
  const token = isToken(coinType) ? getTokenType(coinType, contract) : coinType;
  const facts = await wallet.findTokenFacts(token);
  if (!facts) return undefined;
  const { symbol, decimals } = facts;
  const amount = moveDecimal(wallet.getDisplayApproveAmount(rawData, token), -decimals);
  return {
    coinType: token,
    symbol,
    decimals: String(decimals),
    amount,
    leastAmount: rawData.waitForTransactionConfirmed ? amount : undefined,
    contract,
    requesterName: rawData.displayInfo?.approvalRequesterName,
    isIncrease: isErc20IncreaseAllowance(rawData.data),
  };
}

const CALLER = 'useApproveInfoUseCase';

/** Results for older requests are ignored: they would show a different amount than the signed one. */
export function useApproveInfoUseCase(request: Request) {
  const { coinType, wallet, defaultRawData, userInputApproveAmount } = request;
  const isActive = isApproveUiDisplayType(wallet.getUiDisplayType(defaultRawData));
  const {
    data: found,
    loading,
    error,
  } = useAnswer(
    () => (isActive ? readApproval({ coinType, wallet, defaultRawData }) : undefined),
    [coinType, wallet, defaultRawData, isActive],
    {
      toError(failure) {
        console.log(`${CALLER} >>> error = `, failure.message);
        reportErrorToSentry(failure, SentryDomain.Transaction, CALLER);
        return failure;
      },
    },
  );

  // Updated immediately, because this is the amount that will be signed.
  const approveInfo = useMemo(
    () => found && { ...found, amount: userInputApproveAmount || found.amount },
    [found, userInputApproveAmount],
  );
  return {
    approveInfo,
    error,
    loading: isActive && loading,
    /** The contract was queried, and isn't a token. */
    isUnreadable: isActive && !loading && !error && !found,
  };
}
