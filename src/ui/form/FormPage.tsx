import { type ReactNode, useCallback, useRef, useState } from 'react';
import {
  KeyboardAvoidingView,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { BackHeader } from '@/ui/header/BackHeader';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { edge, height, space } from '@/ui/theme/scale';
import { ReadFirstContext } from './readFirst';
import { RevealContext, useReveal } from './revealError';

interface FormProps {
  children: ReactNode;
  /** The buttons and their notes. They stay above the keyboard. */
  foot?: ReactNode;
  /**
   * Whether the form must be read before its buttons: if it is too long, they are at its end. By default, this is so while
   * it shows a `WarningCard`.
   */
  isReadFirst?: boolean;
  /** The style of the part above the buttons. */
  style?: StyleProp<ViewStyle>;
}

interface PageProps extends FormProps {
  title?: string;
  /** If `undefined`, the header has no back button. */
  onBackPressed: (() => void) | undefined;
  /** Shown at the end of the header, for example a help button. */
  headerEnd?: ReactNode;
}

/** A screen with a scrollable form and fixed buttons. Place sheets and alerts beside it, not inside. */
export function FormPage({ title, onBackPressed, headerEnd, ...form }: PageProps) {
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={title} onBackPressed={onBackPressed} rightComponent={headerEnd} />
      <FormBody {...form} />
    </BackgroundSafeAreaView>
  );
}

/** A `FormPage` without its header, for forms that are shown after loading. */
export function FormBody({ children, foot, isReadFirst, style }: FormProps) {
  const [warnings, setWarnings] = useState(0);
  const noteWarning = useCallback(() => {
    setWarnings(count => count + 1);
    return () => setWarnings(count => count - 1);
  }, []);
  const isFootLast = isReadFirst ?? warnings > 0;
  const buttons = foot && <View style={styles.foot}>{foot}</View>;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <FormScroll style={style} end={isFootLast && buttons}>
        <ReadFirstContext value={noteWarning}>{children}</ReadFirstContext>
      </FormScroll>
      {!isFootLast && buttons}
    </KeyboardAvoidingView>
  );
}

/** The height of a field with its label, to which an error belongs. */
const FIELD_HEIGHT = height.input + space.l;

interface ScrollProps {
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
  /** Follows the form, at the end of the page if there is room. */
  end?: ReactNode;
}

/** Scrolls to errors, and to the field that has the focus. For forms on sheets, which avoid the keyboard themselves. */
export function FormScroll({ children, style, end }: ScrollProps) {
  const focused = useRef<View>(null);
  const { reveal, scrollProps } = useReveal((below, above) => {
    if (below > 0) return below;
    // Never away from the field that the user is typing in.
    return above > 0 && !focused.current ? -above - FIELD_HEIGHT : 0;
  });
  return (
    <ScrollView
      {...scrollProps}
      contentContainerStyle={styles.page}
      keyboardShouldPersistTaps="handled"
      // The keyboard has opened.
      onLayout={() => reveal(focused)}
    >
      <View
        style={[styles.form, style]}
        onFocus={({ target }) => {
          focused.current = target as unknown as View;
        }}
        onBlur={() => {
          focused.current = null;
        }}
      >
        <RevealContext value={reveal}>{children}</RevealContext>
      </View>
      {end}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'space-between' },
  form: { gap: space.m, padding: edge.card },
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
});
