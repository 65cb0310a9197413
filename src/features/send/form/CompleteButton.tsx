/*
 * A text button that reports its press to the caller and falls back to the translated "Done" only
 * if buttonText is null or undefined, so an empty string stays empty.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';

interface Props {
  onCompletePressed: () => void;
  confirmButtonStyle?: StyleProp<ViewStyle>;
  buttonText?: string;
}

export function CompleteButton({ onCompletePressed, confirmButtonStyle, buttonText }: Props) {
  const { t } = useTranslation();
  return (
    <TextButton
      testId="done"
      text={buttonText ?? t('Done')}
      style={confirmButtonStyle}
      onClicked={onCompletePressed}
    />
  );
}
