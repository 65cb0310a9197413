import { usePopToWallet } from '@/features/navigation/hooks';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import { CardTypeMapper } from '@/utils/cardId';
import { useLostOwner } from './useLostOwner';

/**
 * For pages that name an address of the user's own as the recipient. Its card may be empty by now, or have another
 * wallet. The wallet page helps to restore it.
 */
export function LostWalletNotice({ address }: { address?: string }) {
  const { t } = useTranslation();
  const popToWallet = usePopToWallet();
  const currentCardId = useCardIdV2();
  const owner = useLostOwner(address);
  if (!owner) return null;
  const isCurrent = owner.cardId === currentCardId;
  const isSoftware = CardTypeMapper.isHotWallet(owner.cardId);
  return (
    <WarningCard
      text={t('receive_des_lostPairing', { wallet: owner.name })}
      actionText={isCurrent ? t(isSoftware ? 'restoreHotWallet_btn_restore' : 'repairCard_btn') : undefined}
      onPress={isCurrent ? popToWallet : undefined}
    />
  );
}
