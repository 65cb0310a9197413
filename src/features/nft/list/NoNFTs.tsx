import { MissingCoin } from '@/features/coinRecovery/MissingCoin';
import { useFindAddressEntity } from '@/features/sign/confirmation/details/usePrepDetailItems';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { useCurrentUserAccount } from '../useNFTCollectionsUseCase';

interface Props {
  /** The address has some, and all are hidden. */
  isHidden?: boolean;
  /** On the page that chooses the address. */
  isManaged?: boolean;
}

/** Says why no NFTs are shown, and whose they would be if the wallet has several addresses. */
export function NoNFTs({ isHidden, isManaged }: Props) {
  const { t } = useTranslation();
  const { coinType, addresses, current } = useCurrentUserAccount();
  const { label } = useFindAddressEntity(coinType, current?.address ?? '');
  const manage = t('wallet_button_manage');
  if (!current) return <MissingCoin coinType={coinType} description={t('nft_empty_des')} />;
  if (isHidden)
    return (
      <EmptyState
        icon="eye-off"
        title={t('nft_hidden_title')}
        description={t('nft_hidden_des', { manage })}
      />
    );
  const description =
    addresses.length > 1 && label && !isManaged
      ? t('nft_empty_desAddress', { address: label, manage })
      : t('nft_empty_des');
  return <EmptyState icon="image" title={t('nft_empty_title')} description={description} />;
}
