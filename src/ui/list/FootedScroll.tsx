import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  children: ReactNode;
  /** The buttons of the page. */
  foot: ReactNode;
  /** What warns of a loss is read first: where the page is longer than the phone, its buttons come after all of it. */
  isReadFirst?: boolean;
  /** Of what is above the foot. */
  style?: StyleProp<ViewStyle>;
}

/** A page that scrolls, with its buttons at the foot of the screen. */
export function FootedScroll({ children, foot, isReadFirst = false, style }: Props) {
  return (
    <>
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <View style={style}>{children}</View>
        {isReadFirst && foot}
      </ScrollView>
      {!isReadFirst && foot}
    </>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, justifyContent: 'space-between' } });
