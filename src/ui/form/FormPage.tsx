import { type ReactNode, type RefObject, useCallback, useRef } from 'react';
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
import { edge, space } from '@/ui/theme/scale';
import { RevealContext } from './revealError';

interface FormProps {
  children: ReactNode;
  /** The buttons, and what is said about them. They stand above the keyboard. */
  foot?: ReactNode;
  /** What warns of a loss is read first: where the form is longer than the phone, its buttons come after all of it. */
  isReadFirst?: boolean;
  /** Of what is above the foot. */
  style?: StyleProp<ViewStyle>;
}

interface PageProps extends FormProps {
  title?: string;
  /** Without it (`undefined`), the header has no arrow. */
  onBackPressed: (() => void) | undefined;
  /** At the end of the header, such as a way to help. */
  headerEnd?: ReactNode;
}

/** A screen with a form that scrolls, and its buttons at the foot. Sheets and alerts stand beside it. */
export function FormPage({ title, onBackPressed, headerEnd, ...form }: PageProps) {
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={title} onBackPressed={onBackPressed} rightComponent={headerEnd} />
      <FormBody {...form} />
    </BackgroundSafeAreaView>
  );
}

/** What a `FormPage` has below its header, for a form that comes once something was loaded. */
export function FormBody({ children, foot, isReadFirst = false, style }: FormProps) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const reveal = useCallback((view: RefObject<View | null>) => {
    const frame = scroll.current;
    frame?.getNativeScrollRef()?.measureInWindow((_x, top, _width, height) =>
      view.current?.measureInWindow((_left, y, _w, own) => {
        const hidden = y + own + space.xs - (top + height);
        if (hidden > 0) frame.scrollTo({ y: offset.current + hidden });
      }),
    );
  }, []);
  const buttons = foot && <View style={styles.foot}>{foot}</View>;
  return (
    <KeyboardAvoidingView behavior="padding" style={styles.fill}>
      <ScrollView
        ref={scroll}
        contentContainerStyle={styles.page}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={100}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
      >
        <View style={[styles.form, style]}>
          <RevealContext value={reveal}>{children}</RevealContext>
        </View>
        {isReadFirst && buttons}
      </ScrollView>
      {!isReadFirst && buttons}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, justifyContent: 'space-between' },
  form: { gap: space.m, padding: edge.card },
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
});
