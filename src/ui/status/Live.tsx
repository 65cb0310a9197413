import { Children, isValidElement, type ReactNode, type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { Text, type TextProps } from '@/ui/text/Text';
import { useAnnounced } from './useAnnounced';

/** An alert is important, a status isn't. */
type Role = 'alert' | 'status';

/** The texts in the given elements, but not those that components inside add. */
const textIn = (content: ReactNode): string =>
  Children.toArray(content)
    .map(it => (isValidElement<{ children?: ReactNode }>(it) ? ` ${textIn(it.props.children)} ` : String(it)))
    .join('')
    .replace(/\s+/g, ' ')
    .trim();

/** For texts that appear or change while the user does something else: screen readers read them at once. */
export function LiveView(props: ViewProps & { role: Role; ref?: Ref<View> }) {
  useAnnounced(textIn(props.children));
  return <View {...props} />;
}

export function LiveText(props: TextProps & { role: Role }) {
  useAnnounced(textIn(props.children));
  return <Text {...props} />;
}
