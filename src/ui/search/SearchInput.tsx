import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { useTheme } from '@/ui/theme/useTheme';

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** Where the text of a search is typed. The box around it, which shows the focus, is its holder's. */
export function SearchInput({ placeholder, style, ...input }: Props) {
  const { colors } = useTheme();
  return (
    <TextInput
      placeholder={placeholder}
      placeholderTextColor={colors.text4}
      selectionColor={colors.highlight}
      allowFontScaling={false}
      autoCapitalize="none"
      autoCorrect={false}
      enterKeyHint="search"
      inputMode="search"
      aria-label={placeholder}
      style={[{ flex: 1, color: colors.text1, outlineStyle: 'none' as 'solid' }, style]}
      {...input}
    />
  );
}
