import { StyleSheet, View } from 'react-native';
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import {
  HardwareTransactionVerificationType,
  useDispatchHardwareTxVerificationType,
  useHardwareTxVerificationType,
} from '@/state/setting';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { getAuthenticateFlow } from '../signing/authenticateFlow';
import { useBiometryName } from '../useBiometryName';
import { type BiometricOptionProps, chooseWithBiometry } from './chooseWithBiometry';

const { BiometricAuthentication, None } = HardwareTransactionVerificationType;

export function HardwareWalletTxAuthenticationOptionContainer(props: BiometricOptionProps) {
  const { t } = useTranslation();
  const disabled = useIsGuestForWallet();
  const isOn = useHardwareTxVerificationType() === BiometricAuthentication;
  const setType = useDispatchHardwareTxVerificationType();
  const label = t(useBiometryName().titleKey);
  return (
    <SettingGroup titleKey="securitySettings_title_hardwareTxAuth">
      <View style={styles.row}>
        <Text color={disabled ? 'onSecondaryDisabled' : 'text1'}>{label}</Text>
        <Switch
          thumbSize={23}
          label={label}
          disabled={disabled}
          value={isOn}
          onValueChange={async () => {
            if (!isOn) await chooseWithBiometry(props, () => setType(BiometricAuthentication));
            // Turning the check off requires passing it. Otherwise, it would be useless.
            else if (await getAuthenticateFlow()) setType(None);
          }}
        />
      </View>
    </SettingGroup>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: height.input,
    paddingHorizontal: space.m,
  },
});
