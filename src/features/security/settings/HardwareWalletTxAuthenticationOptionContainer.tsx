/*
 * Shows the switch that decides whether transactions with a hardware wallet need a biometric
 * check. Its position comes from the stored setting, and both directions go through a check before
 * setType is called. Turning it on is left to chooseWithBiometry, which receives the change as a
 * callback along with the caller's props. Guests see the row faded and can't use the switch.
 */
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import {
  HardwareTransactionVerificationType,
  useDispatchHardwareTxVerificationType,
  useHardwareTxVerificationType,
} from '@/state/setting';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Row } from '@/ui/list/Row';
import { SettingGroup } from '@/ui/settingRows/SettingGroup';
import { Switch } from '@/ui/switch/Switch';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { getAuthenticateFlow } from '../signing/authenticateFlow';
import { useBiometryName } from '../useBiometryName';
import { type BiometricOptionProps, chooseWithBiometry } from './chooseWithBiometry';

const { BiometricAuthentication, None } = HardwareTransactionVerificationType;

export function HardwareWalletTxAuthenticationOptionContainer(props: BiometricOptionProps) {
  const { t } = useTranslation();
  const disabled = useIsGuestForWallet();
  // Derived from the store and not kept here. If getAuthenticateFlow fails to confirm the user,
  // setType isn't called and the switch stays on.
  const isOn = useHardwareTxVerificationType() === BiometricAuthentication;
  const setType = useDispatchHardwareTxVerificationType();
  const label = t(useBiometryName().titleKey);
  return (
    <SettingGroup titleKey="securitySettings_title_hardwareTxAuth">
      <Row
        title={<Text>{label}</Text>}
        isFaded={disabled}
        buttons={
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
        }
        inset={space.m}
      />
    </SettingGroup>
  );
}
