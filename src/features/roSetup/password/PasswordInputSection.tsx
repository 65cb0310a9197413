/*
 * Shows a labelled password field with an error line below it. The entry and its setter belong to
 * the parent; the sole state kept here is whether the digits are shown. That state flips when the
 * user taps the label row, and its inverse goes to PasswordBoxes as securityMode.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { ErrorMessageText } from '@/ui/input/ErrorMessageText';
import { Text } from '@/ui/text/Text';
import { height, space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';
import { PasswordBoxes } from './PasswordBoxes';

interface Props {
  labalName: string;
  password: string;
  setPassword: (password: string) => void;
  errorMessage?: string | undefined;
  /** Keeps the digits visible, so that the user can write them down. */
  forcePasswordVisible?: boolean;
}

export function PasswordInputSection({
  labalName,
  password,
  setPassword,
  errorMessage,
  forcePasswordVisible = false,
}: Props) {
  const { t } = useTranslation();
  // The initial value is read on the first render, so a later change of forcePasswordVisible does
  // not alter isVisible. When it is true, the toggle row is left out as well, so nothing can hide
  // the digits again.
  const [isVisible, setIsVisible] = useState(forcePasswordVisible);
  return (
    <View style={{ gap: space.xs }}>
      {!forcePasswordVisible && (
        <Touchable
          aria-label={t(isVisible ? 'cmm_hidePassword' : 'cmm_showPassword')}
          onPress={() => setIsVisible(!isVisible)}
          style={{
            flexDirection: 'row',
            alignItems: 'center',
            justifyContent: 'space-between',
            minHeight: height.touch,
            paddingHorizontal: space.xs,
          }}
        >
          <Text variant="supportStrong" color="text2">
            {labalName}
          </Text>
          <Icon name={isVisible ? 'eye' : 'eye-off'} size={20} color="text3" />
        </Touchable>
      )}
      <PasswordBoxes
        testID="card_password"
        label={labalName}
        password={password}
        setPassword={setPassword}
        securityMode={!isVisible}
      />
      <ErrorMessageText message={errorMessage ?? ''} />
    </View>
  );
}
