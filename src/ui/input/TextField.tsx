import { type ReactNode, type RefObject, useState } from 'react';
import { type StyleProp, TextInput, type TextInputProps, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Touchable } from '@/ui/touchable/Touchable';
import { InputFrame } from './InputFrame';

interface Props extends Omit<TextInputProps, 'style' | 'editable' | 'onFocus' | 'onBlur'> {
  ref?: RefObject<TextInput | null>;
  label?: string;
  error?: string;
  disabled?: boolean;
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A text that people type. A secret one, `secureTextEntry`, can be looked at while its eye is open. */
export function TextField({
  label,
  error,
  disabled,
  end,
  style,
  secureTextEntry = false,
  ref,
  ...rest
}: Props) {
  const { t } = useTranslation();
  const [isShown, setIsShown] = useState(false);
  const eye = secureTextEntry && (
    <Touchable
      aria-label={t(isShown ? 'cmm_hidePassword' : 'cmm_showPassword')}
      hitSlop={10}
      onPress={() => setIsShown(!isShown)}
    >
      <Icon name={isShown ? 'eye' : 'eye-off'} color="text3" />
    </Touchable>
  );
  return (
    <InputFrame label={label} error={error} disabled={disabled} end={end ?? eye} style={style}>
      {input => <TextInput {...input} {...rest} ref={ref} secureTextEntry={secureTextEntry && !isShown} />}
    </InputFrame>
  );
}
