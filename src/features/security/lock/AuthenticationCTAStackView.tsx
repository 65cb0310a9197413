/*
 * Puts an unlock button above a text button for a forgotten password. Both actions come from the
 * caller. The disabled state applies to unlocking alone, so someone who can't enter a password can
 * still reach the other button.
 */
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { space } from '@/ui/theme/scale';

interface Props {
  unlockDisabled: boolean;
  unlock: () => void;
  forgetPassword: () => void;
}

export function AuthenticationCTAStackView({ unlockDisabled, unlock, forgetPassword }: Props) {
  return (
    <View style={styles.column}>
      <ContainedButton
        textKey="screenlock_btn_unlock"
        height={56}
        width="100%"
        disabled={unlockDisabled}
        onClicked={unlock}
      />
      <TextButton textKey="passwordValidation_btn_forgotPassword" onClicked={forgetPassword} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { alignItems: 'center', gap: space.m } });
