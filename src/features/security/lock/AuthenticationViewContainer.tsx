/*
 * Holds the state of the lock screen and connects its view to the unlocking logic. The typed
 * password is kept here and handed to unlockWithPassword, whose error comes back from the same
 * hook and is passed to the view as text. The reset dialog for a forgotten password lies outside
 * the scrolling content and is opened by a flag.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ScreenLockType, useSettingState } from '@/state/setting';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useFromBackgroundToForegroundEffect } from '@/ui/hooks/appState';
import { edge, space } from '@/ui/theme/scale';
import { ResetWalletModalContainer } from '../reset/ResetWalletModalContainer';
import { AuthenticationView } from './AuthenticationView';
import { useUnlockScreenUseCase } from './useUnlockScreenUseCase';

/** If biometrics are selected, they are requested at once. The password always works, too. */
export function AuthenticationViewContainer() {
  // Decides three things: whether a return to the app requests biometrics, whether their button is
  // shown, and whether the password field gets the focus instead.
  const withBiometrics = useSettingState().screenLockType === ScreenLockType.BiometricAuthentication;
  const { unlockWithBiometric, unlockWithPassword, passwordError, resetPasswordError } =
    useUnlockScreenUseCase();
  const { height } = useWindowDimensions();
  const [password, setPassword] = useState('');
  const [isPasswordVisible, setIsPasswordVisible] = useState(false);
  const [isResetVisible, setIsResetVisible] = useState(false);
  // Shared by the button and the keyboard's "done" key. The button is disabled for an empty
  // password, but the key isn't covered by that.
  const unlock = () => void unlockWithPassword(password);
  // Coming back from the background requests biometrics again, without a press of the button.
  useFromBackgroundToForegroundEffect(() => {
    if (withBiometrics) unlockWithBiometric();
  });
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.page}>
      <ScrollView
        // The password field must be visible on the smallest phones.
        contentContainerStyle={[styles.content, { paddingTop: height < 640 ? space.xl : 96 }]}
        keyboardShouldPersistTaps="handled"
      >
        <AuthenticationView
          isPasswordFocus={!withBiometrics}
          isPasswordVisible={isPasswordVisible}
          setIsPasswordVisible={setIsPasswordVisible}
          errorMessage={passwordError?.message ?? ''}
          biometricVisible={withBiometrics}
          onPasswordChanged={entry => {
            setPassword(entry);
            // The error belongs to the previous entry, so it disappears as soon as the text
            // changes.
            resetPasswordError();
          }}
          onUnlockButtonPressed={unlock}
          onForgotPassword={() => setIsResetVisible(true)}
          onBiometricButtonPressed={unlockWithBiometric}
        />
        <ContainedButton
          textKey="screenlock_btn_unlock"
          height={56}
          disabled={!password}
          onClicked={unlock}
        />
      </ScrollView>
      <ResetWalletModalContainer isVisible={isResetVisible} setVisible={setIsResetVisible} />
    </KeyboardAvoidingView>
  );
}

/**
 * The free height goes between the view and the unlock button, which puts the button at the lower
 * end. When the content is taller than the screen, the gap keeps them apart and the page scrolls.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    gap: space.xl,
    paddingHorizontal: edge.card,
    paddingBottom: space.l,
  },
});
