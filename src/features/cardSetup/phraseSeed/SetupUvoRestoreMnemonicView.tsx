import { View } from 'react-native';
import { MnemonicErrorMessage, MnemonicInput } from '@/features/recoveryPhrase/MnemonicInput';
import { MnemonicStatus } from '@/features/recoveryPhrase/mnemonicStatus';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { SetupInputTestIds } from '@/ui/testIds.table';
import { space } from '@/ui/theme/scale';
import { TitleSection } from '../TitleSection';

interface Props {
  inputTestId?: string;
  buttonTestId?: string;
  mnemonic: string;
  mnemonicStatus: MnemonicStatus;
  onChangeMnemonic: (mnemonic: string) => void;
  onMnemonicFocused: () => void;
  onEndMnemonicEditing: (mnemonic: string) => void;
  onBackPressed: () => void;
  onNextPressed: () => void;
}

export function SetupUvoRestoreMnemonicView(props: Props) {
  const { t } = useTranslation();
  const isInvalid = props.mnemonicStatus === MnemonicStatus.Invalid;
  return (
    <SetupPage
      goBack={props.onBackPressed}
      buttonTestId={props.buttonTestId}
      buttonTextKey="btn_next"
      isButtonDisabled={isInvalid || !props.mnemonic}
      onButtonClicked={props.onNextPressed}
    >
      <TitleSection title={t('activateSoftwareWallet_btn_importPhrase')} desc={t('importPhrase_des_2')} />
      <View style={{ gap: space.xs }}>
        <FieldTitle title={t('importPhrase_label_enterPhrase')} isNamedByField />
        <MnemonicInput
          testID={props.inputTestId ?? SetupInputTestIds.mnemonic_text_field}
          mnemonic={props.mnemonic}
          isMnemonicInvalid={isInvalid}
          onChangeMnemonic={props.onChangeMnemonic}
          onMnemonicFocused={props.onMnemonicFocused}
          onEndMnemonicEditing={props.onEndMnemonicEditing}
        />
        <MnemonicErrorMessage visible={isInvalid} />
      </View>
    </SetupPage>
  );
}
