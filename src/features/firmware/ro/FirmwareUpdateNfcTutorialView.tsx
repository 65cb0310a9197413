import { ScanNfcTutorialView } from '@/features/roSetup/start/ScanNfcTutorialView';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  onPressStart: () => void;
  onPressBack: () => void;
}

/** Shows where to place the card, because it must stay on the phone for a minute. */
export function FirmwareUpdateNfcTutorialView(props: Props) {
  const { t } = useTranslation();
  return <ScanNfcTutorialView buttonText={t('cmm_gotIt')} {...props} />;
}
