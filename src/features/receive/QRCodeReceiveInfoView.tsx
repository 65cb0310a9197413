import { useTranslation } from '@/ui/i18n/useTranslation';
import { WholeAddress } from '@/ui/names/WholeAddress';
import { WarningCard } from '@/ui/status/WarningCard';
import { QrCode } from './QrCode';

interface Props {
  address: string;
  chainName: string;
}

/** An address for a camera, and whole for the eye. */
export function QRCodeReceiveInfoView({ address, chainName }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <QrCode text={address} label={t('receive_label_code')} />
      <WholeAddress text={address} variant="body" isCentred />
      <WarningCard text={t('receive_des_onlyThisNetwork', { network: chainName })} />
    </>
  );
}
