import { usePopToWallet } from '@/features/navigation/hooks';
import type { AddressOwner } from '@/services/wallets/addressOwner';
import { useCardIdV2 } from '@/state/currentCard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { WarningCard } from '@/ui/status/WarningCard';
import { CardTypeMapper } from '@/utils/cardId';
import { useLostOwner } from './useLostOwner';

/**
 * For pages that name an address of the user's own as the recipient. Its card may be empty by now, or have another
 * wallet.
 */
export function LostWalletNotice({ address }: { address?: string }) {
  const owner = useLostOwner(address);
  return owner && <Notice {...owner} />;
}

function Notice({ cardId, name }: AddressOwner) {
  const { t } = useTranslation();
  // The wallet page helps to restore it.
  const popToWallet = usePopToWallet();
  const isCurrent = useCardIdV2() === cardId;
  const isSoftware = CardTypeMapper.isHotWallet(cardId);
  return (
    <WarningCard
      text={t('receive_des_lostPairing', { wallet: name })}
      actionText={isCurrent ? t(isSoftware ? 'restoreHotWallet_btn_restore' : 'repairCard_btn') : undefined}
      onPress={isCurrent ? popToWallet : undefined}
    />
  );
}
