import { StyleSheet } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  isConfirmed: boolean;
  onPress: () => void;
}

/** Opens the check that a backup card has the same wallet. */
export function BackupCardConfirmEntryView({ isConfirmed, onPress }: Props) {
  const { t } = useTranslation();
  const color = isConfirmed ? 'success' : 'highlight';
  return (
    <Touchable style={styles.row} disabled={isConfirmed} onPress={onPress}>
      <Text style={styles.text}>{t('firmwareUpdate_checkBackupCard_con_confirmBackupCard')}</Text>
      <Text variant="support" color={color}>
        {t(isConfirmed ? 'cmm_done' : 'firmwareUpdate_checkBackupCard_btn_senseBackupCard')}
      </Text>
      <Icon name={isConfirmed ? 'check' : 'chevron-right'} size={20} color={color} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: height.input,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  text: { flex: 1 },
});
