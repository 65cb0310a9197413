import { AddressValidator } from '@/chains/addressValidator';
import { findChain } from '@/chains/chains';
import { acceptsToken } from '@/chains/ripple/tokenHolders';
import { isXrpToken } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useAnswer } from '@/utils/hooks/useTask';
import { isSameAddress, toUsualForm } from '../sameAddress';
import { isNobodys } from './nobodysAddress';
import { useCheckContractAddressUseCase } from './useCheckContractAddressUseCase';
import { useLostOwner } from './useLostOwner';

export interface Recipient {
  coinType: CoinType;
  address: string;
  /** The contract of the collection, for collectibles. Tokens have theirs in the coin type. */
  contract?: string;
  /** The address that pays, once it is known. */
  payer?: string;
}

export interface RecipientRisk {
  /** Why everything that is sent there is lost. */
  loss?: string;
  /** Why it may be lost, or may not arrive. */
  doubts: readonly string[];
  /** More may come to light. */
  isLoading: boolean;
}

/** On the XRP Ledger, a recipient has to allow a token first. True while the answer is unknown. */
function useAcceptsToken(coinType: CoinType, address: string): { isAccepted: boolean; loading: boolean } {
  const { data, loading } = useAnswer(
    () =>
      isXrpToken(coinType) && AddressValidator.validate(coinType, address)
        ? acceptsToken(coinType, address)
        : true,
    [coinType, address],
  );
  return { isAccepted: data !== false, loading };
}

/** All that is known against an address, before money goes there. */
export function useRecipientRisk({ coinType, address, contract, payer = '' }: Recipient): RecipientRisk {
  const { t } = useTranslation();
  const contractCheck = useCheckContractAddressUseCase({ coinType, toAddress: address });
  const tokenCheck = useAcceptsToken(coinType, address);
  const owner = useLostOwner(toUsualForm(coinType, address));
  const symbol = getSymbolOrUndefined(coinType) ?? '';
  const isIssuer = isXrpToken(coinType) && parseXrpTokenCoinType(coinType).issuer === address;
  if (isNobodys(coinType, address, contract))
    return { loss: t('send_des_nobody'), doubts: [], isLoading: false };
  return {
    doubts: [
      isSameAddress(coinType, address, payer) && t('send_des_payer'),
      contractCheck.isToContractAddress && t('send_des_contract'),
      findChain(coinType)?.isBitcoins?.(address) && t('send_des_bitcoins', { symbol }),
      isIssuer && t('send_des_issuer', { symbol }),
      !tokenCheck.isAccepted && t('send_des_noTrustLine', { symbol }),
      owner && t('receive_des_lostPairing', { wallet: owner.name }),
    ].filter(text => typeof text === 'string'),
    isLoading: contractCheck.loading || tokenCheck.loading,
  };
}
