/*
 * Shows the copying instructions as a picture, a title and three steps, with one button to go on.
 * It keeps no state: the container supplies the word count and both callbacks.
 */
import { CardPicture } from 'card/connection/CardPicture';
import { useWindowDimensions, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { StepList } from '../StepList';
import { TitleSection } from '../TitleSection';

/** Lower screens only have room for the steps, the last of which keeps the numbers off the phone. */
const LOW = 700;

interface Props {
  mnemonicLength: string;
  onPressConfirm: () => void;
  onPressCancel: () => void;
}

export function SetupUvoCopyMnemonicFromCardTutorialView({
  mnemonicLength,
  onPressConfirm,
  onPressCancel,
}: Props) {
  const { t } = useTranslation();
  // The hook renders again when the window changes, so the picture can come and go. A height of
  // 699 hides it, 700 shows it.
  const isLow = useWindowDimensions().height < LOW;
  // Fills in the word count in the first and third steps.
  const count = { count: mnemonicLength };
  return (
    <SetupPage
      goBack={onPressCancel}
      buttonTextKey="copyFromCard_btn"
      isButtonDisabled={false}
      onButtonClicked={onPressConfirm}
    >
      {!isLow && (
        <View style={{ alignItems: 'center' }}>
          <CardPicture />
        </View>
      )}
      <TitleSection title={t('copyFromCard_title')} />
      <StepList
        steps={[t('copyFromCard_step_1', count), t('copyFromCard_step_2'), t('copyFromCard_step_3', count)]}
      />
    </SetupPage>
  );
}
