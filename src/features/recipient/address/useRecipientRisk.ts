import { findChain } from '@/chains/chains';
import type { RecipientDoubt } from '@/chains/wallet/chain';
import { useCoinFacts } from '@/chains/wallet/coinFacts';
import type { CoinType } from '@/coins/coinType.table';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { isSameAddress, toUsualForm } from '../sameAddress';
import { isNobodys } from './nobodysAddress';
import { useCheck } from './useCheck';
import { useCheckContractAddressUseCase } from './useCheckContractAddressUseCase';
import { useLostOwner } from './useLostOwner';
import { useOtherNetworkText } from './useOtherNetworkText';
import { useTwinText } from './useTwinText';

export interface Recipient {
  coinType: CoinType;
  address: string;
  /** The contract of the collection, for collectibles. Tokens have theirs in the coin type. */
  contract?: string;
  /** The address that pays, once it is known. */
  payer?: string;
  /** No memo can go along, though the chain has them. */
  isWithoutMemo?: boolean;
}

export interface RecipientRisk {
  /** Why everything that is sent there is lost. */
  loss?: string;
  /** Why it may be lost, or may not arrive. */
  doubts: readonly string[];
  /** More may come to light. */
  isLoading: boolean;
}

const DOUBTS: Record<RecipientDoubt, TextKey> = {
  contract: 'send_des_contract',
  issuer: 'send_des_issuer',
  closedToToken: 'send_des_noTrustLine',
  alsoBitcoin: 'send_des_bitcoins',
};

/** All that is known against an address, before money goes there. */
export function useRecipientRisk({
  coinType,
  address,
  contract,
  payer = '',
  isWithoutMemo = false,
}: Recipient): RecipientRisk {
  const { t } = useTranslation();
  const chain = findChain(coinType);
  const isAddress = !!chain?.isAddress(address);
  const contractCheck = useCheckContractAddressUseCase({ coinType, toAddress: address });
  const chainCheck = useCheck(
    () => (isAddress ? chain?.findDoubt?.(coinType, address) : undefined),
    ['doubt', coinType, address],
  );
  const memoCheck = useCheck(
    () => (isAddress && isWithoutMemo ? chain?.needsMemo?.(coinType, address) : undefined),
    ['memo', coinType, address, isWithoutMemo],
  );
  const coin = useCoinFacts(coinType);
  const owner = useLostOwner(toUsualForm(coinType, address));
  const twinText = useTwinText(coinType, address);
  const otherNetworkText = useOtherNetworkText(coinType, isAddress ? address : '');
  const loss = isNobodys(coinType, address, contract)
    ? t('send_des_nobody')
    : memoCheck.data && t(chain?.isTag ? 'sendError_needsTag_title' : 'sendError_needsMemo_title');
  if (loss) return { loss, doubts: [], isLoading: false };
  return {
    doubts: [
      twinText,
      otherNetworkText,
      isSameAddress(coinType, address, payer) && t('send_des_payer'),
      contractCheck.isToContractAddress && t('send_des_contract'),
      chainCheck.data && t(DOUBTS[chainCheck.data], { symbol: coin?.symbol ?? '' }),
      owner && t('receive_des_lostPairing', { wallet: owner.name }),
    ].filter(text => typeof text === 'string'),
    isLoading: contractCheck.isAwaited || chainCheck.isAwaited || memoCheck.isAwaited,
  };
}
