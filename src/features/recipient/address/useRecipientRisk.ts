import { AddressValidator } from '@/chains/addressValidator';
import { findChain } from '@/chains/chains';
import { acceptsToken } from '@/chains/ripple/tokenHolders';
import { belongsToProgram } from '@/chains/solana/recipientAccount';
import { isXrpToken } from '@/coins/coinType';
import { CoinType } from '@/coins/coinType.table';
import { parseXrpTokenCoinType } from '@/coins/tokenId';
import { getSymbolOrUndefined } from '@/services/coins/coinLookup';
import type { TextKey } from '@/ui/i18n/translations';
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

/** What the node of a chain knows against an address. Ethereum's contracts are asked for apart. */
async function askChain(coinType: CoinType, address: string): Promise<TextKey | undefined> {
  if (!AddressValidator.validate(coinType, address)) return undefined;
  // On the XRP Ledger, a recipient has to allow a token first.
  if (isXrpToken(coinType))
    return (await acceptsToken(coinType, address)) ? undefined : 'send_des_noTrustLine';
  // With tokens, such a recipient is refused when the fee is estimated.
  if (coinType === CoinType.SOL && (await belongsToProgram(address))) return 'send_des_contract';
  return undefined;
}

/** All that is known against an address, before money goes there. */
export function useRecipientRisk({ coinType, address, contract, payer = '' }: Recipient): RecipientRisk {
  const { t } = useTranslation();
  const contractCheck = useCheckContractAddressUseCase({ coinType, toAddress: address });
  const chainCheck = useAnswer(() => askChain(coinType, address), [coinType, address]);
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
      chainCheck.data && t(chainCheck.data, { symbol }),
      owner && t('receive_des_lostPairing', { wallet: owner.name }),
    ].filter(text => typeof text === 'string'),
    isLoading: contractCheck.loading || chainCheck.loading,
  };
}
