/*
 * Lets the user choose the eight-digit password of a new set and hands it, sealed, to the
 * confirmation page. The container holds the entry and checks its format; the view shows the field
 * with two hint panels. Nothing is written to the store or to a card here, so the password reaches
 * later steps through the route parameters.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { useGoBack, useRootNavigation } from '@/features/navigation/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { Text } from '@/ui/text/Text';
import { corner, face, space, textStyle } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { RouteName } from '@/utils/routeName.table';
import { Sealed } from '@/utils/sealed';
import { SetupRoTestIds } from '../testIds.table';
import { PasswordInputSection } from './PasswordInputSection';
import { isValidPairingPassword } from './pairingPassword';

/** Sets the password of a new set. It is only passed to the next screen. */
export function SetupRoCreatePassword() {
  const navigation = useRootNavigation();
  // Kept as a string because leading zeros count: 00001234 has eight digits and is valid, whereas
  // a number would shrink to 1234.
  const [password, setPassword] = useState('');
  // The button stays disabled until isValidPairingPassword accepts the entry, so 1234567 is
  // refused and 12345678 passes. The value is sealed at the moment of the press, which keeps the
  // plain string out of the route parameters.
  return (
    <SetupRoCreatePasswordView
      password={password}
      setPassword={setPassword}
      disabledConfirmButton={!isValidPairingPassword(password)}
      onPressConfirm={() =>
        navigation.navigate(RouteName.SETUP_RO_CONFIRM_PASSWORD, { createdPassword: new Sealed(password) })
      }
      onPressBack={useGoBack()}
    />
  );
}

interface Props {
  password: string;
  setPassword: (password: string) => void;
  disabledConfirmButton: boolean;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

export function SetupRoCreatePasswordView(props: Props) {
  const { t } = useTranslation();
  // No errorMessage is passed, because there is nothing to compare with yet; an incomplete entry
  // shows itself just by the disabled button. With forcePasswordVisible the label row is not
  // drawn, and the label goes to PasswordBoxes alone.
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      buttonTestId={SetupRoTestIds.setup_ro_create_password_confirm_btn}
      isButtonDisabled={props.disabledConfirmButton}
      onButtonClicked={props.onPressConfirm}
    >
      <TitleSection title={t('setSeed_title')} desc={t('setSeed_des')} />
      <PasswordInputSection
        labalName={t('enterSeed_label_enterSeed')}
        password={props.password}
        setPassword={props.setPassword}
        forcePasswordVisible
      />
      <View style={{ gap: space.s }}>
        {/* First, so that the warning is visible on small phones. */}
        <CreatePasswordBackupCardView />
        <CreatePasswordHintView />
      </View>
    </SetupPage>
  );
}

/** Explains what the password is for. Text that is marked as struck through gets highlighted. */
export function CreatePasswordHintView() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const styles = useStyles();
  // The body style sets the look of normal text. The s style has to switch the line through the
  // text off explicitly, since that is how struck text would otherwise be drawn, and uses weight
  // and a stronger colour instead.
  return (
    <View style={styles.panel}>
      <Text variant="bodyStrong">{t('setSeed_con_title_createPasswordHint')}</Text>
      <MarkdownText
        markdownText={t('setSeed_con_des_createPasswordHint')}
        style={{
          body: { ...textStyle.support, color: colors.text2 },
          s: { ...face.semibold, textDecorationLine: 'none', fontStyle: 'normal', color: colors.text1 },
        }}
      />
    </View>
  );
}

/** Explains where to write the password down. */
export function CreatePasswordBackupCardView() {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={[styles.panel, { alignItems: 'center' }]}>
      <Icon name="file-text" color="text2" />
      <Text variant="support" color="warning" style={{ textAlign: 'center' }}>
        {t('setSeed_con_des_backupCardHint')}
      </Text>
    </View>
  );
}

/**
 * Shared by both hint panels, so a change here affects the two alike. The backup card panel adds
 * its centring on top of it.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: { gap: space.xs, padding: space.m, borderRadius: corner.input, backgroundColor: colors.surface },
}));
