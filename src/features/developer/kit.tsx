/** Simple components for developer pages. Their texts are always in English. */
import type { ReactNode } from 'react';
import { type TextInputProps, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { OutlineButton } from '@/ui/button/OutlineButton';
import { FormPage } from '@/ui/form/FormPage';
import { TextField } from '@/ui/input/TextField';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/** A page with a title and a back button. */
export function ScrollableBackgroundSafeAreaView({
  title,
  children,
}: {
  title: string;
  children: ReactNode;
}) {
  // The theme's colors are needed for the styles, so they come from a hook and can't be read
  // outside a component.
  const styles = useStyles();
  return (
    <FormPage title={title} onBackPressed={useGoBack()} style={styles.content}>
      {children}
    </FormPage>
  );
}

/**
 * The role lets screen readers announce the text as a heading, which the variant alone wouldn't
 * do.
 */
export const StyledTitle = ({ title }: { title: string }) => (
  <Text variant="heading" role="heading">
    {title}
  </Text>
);

export const StyledText = ({ text }: { text: string }) => (
  <Text variant="support" color="text2">
    {text}
  </Text>
);

/**
 * A component of its own rather than a constant element, because its color comes from a hook.
 */
export const Divider = () => <View style={useStyles().divider} />;

interface ButtonProps {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  loading?: boolean;
  testID?: string;
}

/**
 * Translates the names of the props to those of `OutlineButton`. `disabled` and `loading` have the
 * same name in both and pass through `rest`.
 */
export const StyledButton = ({ title, onPress, testID, ...rest }: ButtonProps) => (
  <OutlineButton text={title} onClicked={onPress} size="medium" testId={testID} {...rest} />
);

/**
 * The placeholder is required because it becomes the label. The other props are spread last, so a
 * page can override `autoCapitalize`; `autoCorrect` isn't among them and stays off.
 */
type InputProps = Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'keyboardType' | 'returnKeyType' | 'autoCapitalize' | 'testID'
> & { placeholder: string };

/** The label is above the field and stays visible while typing. */
export const StyledTextInput = ({ placeholder, ...input }: InputProps) => (
  <TextField label={placeholder} autoCapitalize="none" autoCorrect={false} {...input} />
);

/**
 * The gap separates the children of a page, so the components here need no outer margins, except
 * the divider, which adds a little more.
 */
const useStyles = makeStyles(({ colors }) => ({
  content: { gap: space.s },
  divider: { height: 1, marginVertical: space.xs, backgroundColor: colors.divider2 },
}));
