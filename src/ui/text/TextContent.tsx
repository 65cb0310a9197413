import { setStringAsync } from 'expo-clipboard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Text, type TextProps } from './Text';

interface Props extends Pick<TextProps, 'variant' | 'color' | 'style' | 'ellipsizeMode' | 'numberOfLines'> {
  text?: string;
  /** In place of the text, which is still what is copied. */
  children?: TextProps['children'];
}

/** A text that copies itself when it is pressed for long. */
export function TextContent({ text, children, ...style }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  if (!text) return null;
  return (
    <Text {...style} onLongPress={() => setStringAsync(text).then(() => showToast(t('copied')))}>
      {children ?? text}
    </Text>
  );
}
