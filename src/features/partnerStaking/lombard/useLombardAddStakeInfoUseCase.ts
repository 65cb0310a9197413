import { getLombardClient } from '@/services/lombard/lombardClient';
import { isNetworkFeeSignatureExpired } from '@/services/lombard/records';
import { useAnswer } from '@/ui/hooks/useAnswer';

/** The partner's data about an Ethereum address. They show what its owner must sign before the payment. */
export function useLombardAddStakeInfoUseCase({ ethAddress }: { ethAddress: string }) {
  const client = getLombardClient();
  const account = useAnswer(async () => {
    const [{ mintingFee, needsApproval }, { redeemFee, minRedeemAmount }, signature, depositBtcAddress] =
      await Promise.all([
        client.getMintingTerms(),
        client.getRedeemTerms(),
        client.getNetworkFeeSignature(ethAddress),
        client.getDepositBtcAddress(ethAddress),
      ]);
    const shouldSignNetworkFee = needsApproval && isNetworkFeeSignatureExpired(signature);
    return {
      mintingFee,
      redeemFee,
      minRedeemAmount,
      depositBtcAddress,
      shouldSignNetworkFee,
      shouldSignDestination: !shouldSignNetworkFee && !depositBtcAddress,
    };
  }, [ethAddress]);
  // These are optional on this page, so errors are ignored. They come from different places, and each may fail alone.
  const ratio = useAnswer(() => client.getExchangeRatio(), []);
  const apy = useAnswer(() => client.getLbtcEstimatedApy(), []);
  return {
    data: account.data,
    exchangeRatio: ratio.data,
    apy: apy.data,
    loading: account.loading,
    error: account.error,
    refresh: () => Promise.all([account.tryAgain(), ratio.tryAgain(), apy.tryAgain()]),
  };
}
