import { ScanNfcTutorialView } from '@/features/roSetup/start/ScanNfcTutorialView';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  onPressStart: () => void;
  onPressBack: () => void;
}

/** A card lies on the phone for a whole minute while it is updated: where, is shown first. */
export function FirmwareUpdateNfcTutorialView(props: Props) {
  const { t } = useTranslation();
  return <ScanNfcTutorialView buttonText={t('cmm_gotIt')} {...props} />;
}
