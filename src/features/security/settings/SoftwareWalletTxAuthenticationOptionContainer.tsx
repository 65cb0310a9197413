/*
 * Lets the user choose whether transactions of the software wallet are confirmed by biometrics or
 * by password. The tick comes from the state, and a press goes through useSecuritySettingUseCase,
 * which changes it. Biometrics pass through chooseWithBiometry first, since the phone may have
 * none ready.
 */
import { useIsGuestForWallet } from '@/database/cards/cardHooks';
import { SoftwareTransactionVerificationType, useSoftwareTxVerificationType } from '@/state/setting';
import { SettingOptionListView } from '@/ui/settingRows/SettingOptionListView';
import { SettingIconType } from '@/ui/settingRows/SettingOptionView';
import { useBiometryName } from '../useBiometryName';
import { type BiometricOptionProps, chooseWithBiometry } from './chooseWithBiometry';
import { useSecuritySettingUseCase } from './useSecuritySettingUseCase';

const { BiometricAuthentication, EnterPassword } = SoftwareTransactionVerificationType;

/**
 * An undefined titleKey is filled in while rendering, with the name of the phone's own sensor.
 */
const OPTIONS = [
  { key: 'BioAuth', titleKey: undefined, type: BiometricAuthentication },
  { key: 'EnterPassword', titleKey: 'securitySettings_title_enterPassword', type: EnterPassword },
] as const;

export function SoftwareWalletTxAuthenticationOptionContainer(props: BiometricOptionProps) {
  const biometry = useBiometryName();
  const disabled = useIsGuestForWallet();
  const chosen = useSoftwareTxVerificationType();
  const { setSoftwareTxBio, setSoftwareTxPassword } = useSecuritySettingUseCase();
  // If disabled, neither option is ticked, whatever the state holds.
  return (
    <SettingOptionListView
      options={{
        titleKey: 'securitySettings_title_softwareTxAuth',
        items: OPTIONS.map(({ key, titleKey, type }) => ({
          key,
          titleKey: titleKey ?? biometry.titleKey,
          rightIcon: { iconType: SettingIconType.CHECK, isSelected: !disabled && type === chosen },
          disabled,
        })),
      }}
      onOptionClicked={({ key }) => {
        // Pressing the chosen option does nothing. With EnterPassword chosen, a press on BioAuth
        // asks the phone first; if it has no biometrics, the alert opens and EnterPassword stays
        // chosen.
        if (key === 'BioAuth') {
          if (chosen !== BiometricAuthentication) chooseWithBiometry(props, setSoftwareTxBio);
        } else if (chosen !== EnterPassword) {
          setSoftwareTxPassword();
        }
      }}
    />
  );
}
