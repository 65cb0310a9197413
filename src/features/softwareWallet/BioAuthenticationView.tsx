/*
 * Shows a labelled switch for biometrics, and an error text below it while the switch is disabled.
 * It keeps no state: the parent passes the value in and gets each change back through
 * `setBioAuth`.
 */
import { StyleSheet, View } from 'react-native';
import { useBiometryName } from '@/features/security/useBiometryName';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';

interface Props {
  isBioAuth: boolean;
  isBioAuthDisabled: boolean;
  setBioAuth: (isBioAuth: boolean) => void;
}

export function BioAuthenticationView({ isBioAuth, isBioAuthDisabled, setBioAuth }: Props) {
  const { t } = useTranslation();
  const { biometry } = useBiometryName();
  // Used twice: as the visible text, which is hidden from screen readers, and as the switch's own
  // label, so that it is read out once.
  const label = t('setPassword_label_turnOnFaceId', { biometry });
  return (
    <View style={styles.block}>
      <View style={styles.row}>
        <Text variant="bodyStrong" style={styles.label} aria-hidden>
          {label}
        </Text>
        <Switch label={label} value={isBioAuth} disabled={isBioAuthDisabled} onValueChange={setBioAuth} />
      </View>
      {isBioAuthDisabled && (
        <Text variant="support" color="error">
          {t('setPassword_error_notSupport')}
        </Text>
      )}
    </View>
  );
}

/**
 * The label takes the free width, which keeps the switch at the end of the row.
 */
const styles = StyleSheet.create({
  block: { paddingHorizontal: space.xs },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: height.touch },
  label: { flex: 1 },
});
