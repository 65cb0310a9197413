import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import type { TextKey } from '@/ui/i18n/translations';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { SetupSoftwareWalletHeader } from './SetupSoftwareWalletHeader';

interface Props {
  goBack: () => void;
  buttonTextKey: TextKey;
  isButtonDisabled: boolean;
  onButtonClicked: () => void;
  buttonTestId?: string;
  /** A word on the choice, above the button. */
  hint?: string;
  children: ReactNode;
}

/** A form with its one button at the foot, above the keyboard. */
export function SetupPage({
  goBack,
  buttonTextKey,
  isButtonDisabled,
  onButtonClicked,
  buttonTestId = CommonTestIds.cmm_btn_completed,
  hint,
  children,
}: Props) {
  return (
    <BackgroundSafeAreaView>
      <SetupSoftwareWalletHeader goBack={goBack} />
      <KeyboardAvoidingView behavior="padding" style={styles.fill}>
        <ScrollView
          contentContainerStyle={styles.content}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
        >
          {children}
        </ScrollView>
        {!!hint && (
          <Text variant="support" color="text3" style={styles.hint}>
            {hint}
          </Text>
        )}
        <ContainedButton
          testId={buttonTestId}
          textKey={buttonTextKey}
          disabled={isButtonDisabled}
          onClicked={onButtonClicked}
          style={styles.button}
        />
      </KeyboardAvoidingView>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { paddingHorizontal: edge.card, paddingTop: space.m, paddingBottom: space.l, gap: space.l },
  hint: { textAlign: 'center', marginHorizontal: edge.text },
  button: { marginHorizontal: edge.card, marginVertical: space.m },
});
