import { getFeeCoinType } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { useRootNavigation } from '@/features/navigation/hooks';
import { nameFeeCoin } from '@/services/coins/coinLookup';
import { showAgain } from '@/services/wallets/showAgain';
import { useOneAddressByFilter } from '@/services/wallets/walletHooks';
import { useCardIdV2 } from '@/state/currentCard';
import { saveChange } from '@/state/saveChange';
import { useTranslation } from '@/ui/i18n/useTranslation';

export interface ReceiveLink {
  linkText: string;
  onPress: () => void;
}

/**
 * For an address that can't pay its network fee: leads to the page on which it gets what pays that. Undefined if the open wallet
 * doesn't have it.
 */
export function useReceiveLink(
  coinType: CoinType,
  address: string,
  onLeave?: () => void,
): ReceiveLink | undefined {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  const cardId = useCardIdV2() ?? '';
  const feeCoinType = getFeeCoinType(coinType);
  const addressEntity = useOneAddressByFilter({ coinType: feeCoinType, address });
  if (!addressEntity) return undefined;
  return {
    linkText: t('receive_title', { symbol: nameFeeCoin(coinType) }),
    onPress() {
      onLeave?.();
      navigation.navigate('RECEIVE', { coinType: feeCoinType, addressEntity, doneGoesBack: true });
      // A site's request may have added it, and left it hidden.
      saveChange(() => showAgain(cardId, [feeCoinType]));
    },
  };
}
