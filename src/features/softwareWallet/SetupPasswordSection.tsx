import { StyleSheet, View } from 'react-native';
import { PasswordView } from '@/features/security/password/PasswordView';
import type { usePasswordForm } from '@/features/security/password/usePasswordForm';
import { CheckAgreementView } from '@/ui/setupPage/CheckAgreementView';
import { space } from '@/ui/theme/scale';
import { BioAuthenticationView } from './BioAuthenticationView';
import type { useBioAuthUseCase } from './useBioAuthUseCase';

interface Props {
  autoFocus?: boolean;
  fields: ReturnType<typeof usePasswordForm>['fields'];
  bioAuth: ReturnType<typeof useBioAuthUseCase>;
  isAgreementChecked: boolean;
  checkAgreement: () => void;
}

/** What creating and restoring ask alike: a password, the sensor, the terms. */
export function SetupPasswordSection({
  autoFocus,
  fields,
  bioAuth,
  isAgreementChecked,
  checkAgreement,
}: Props) {
  return (
    <View style={styles.section}>
      <PasswordView {...fields} autoFocusPassword={autoFocus} />
      <BioAuthenticationView
        isBioAuth={bioAuth.isBioAuth}
        isBioAuthDisabled={bioAuth.isBioAuthDisabled}
        setBioAuth={bioAuth.setBioAuth}
      />
      <CheckAgreementView isAgreementChecked={isAgreementChecked} checkAgreement={checkAgreement} />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: space.s } });
