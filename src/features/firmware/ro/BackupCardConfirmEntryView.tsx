/*
 * Shows a row that leads to the check of a backup card, or marks that check as done.
 */
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';

interface Props {
  /**
   * Once true, the row has no press handler, so the check can't be started again from here.
   */
  isConfirmed: boolean;
  onPress: () => void;
}

/** Opens the check that a backup card has the same wallet. */
export function BackupCardConfirmEntryView({ isConfirmed, onPress }: Props) {
  const { t } = useTranslation();
  // Shared by the detail text and the icon, so that both change together.
  const color = isConfirmed ? 'success' : 'highlight';
  return (
    <Row
      title={<Text>{t('firmwareUpdate_checkBackupCard_con_confirmBackupCard')}</Text>}
      detail={
        <Text variant="support" color={color}>
          {t(isConfirmed ? 'cmm_done' : 'firmwareUpdate_checkBackupCard_btn_senseBackupCard')}
        </Text>
      }
      end={<Icon name={isConfirmed ? 'check' : 'chevron-right'} size={20} color={color} />}
      inset={space.m}
      onPress={isConfirmed ? undefined : onPress}
    />
  );
}
