import { setStringAsync } from 'expo-clipboard';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Text, type TextProps } from './Text';

interface Props extends Pick<TextProps, 'variant' | 'color' | 'style' | 'ellipsizeMode' | 'numberOfLines'> {
  text?: string;
  /** Shown instead of `text`, which is still what gets copied. */
  children?: TextProps['children'];
}

/** A text that is copied by a long press. */
export function TextContent({ text, children, ...style }: Props) {
  const { t } = useTranslation();
  const showToast = useShowToast();
  if (!text) return null;
  return (
    // Without a role, React Native would make it a link, which does nothing when pressed.
    <Text {...style} role="none" onLongPress={() => setStringAsync(text).then(() => showToast(t('copied')))}>
      {children ?? text}
    </Text>
  );
}
