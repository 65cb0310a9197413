/*
 * Lays out an introduction as scrolling cards above a fixed foot with one button. The profile tab
 * shows it to customers without an account, and the pressed button is reported through
 * `onPressedBtn`.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SunsetBridgeXyzBanner } from '../entry/SunsetNoticeProvider';
import { BridgeXyzInfoMarkdown } from './BridgeXyzInfoMarkdown';

interface Props {
  /**
   * Each text also serves as the key of its card, so the texts must differ from one another.
   */
  markdownTexts: readonly string[];
  btnText: string;
  onPressedBtn: () => void;
  /** Shown between the texts and the button. */
  children?: ReactNode;
}

/** An introduction with one card for each text. */
export function BridgeXyzContentView({ markdownTexts, btnText, onPressedBtn, children }: Props) {
  const styles = useStyles();
  // The foot lies outside the scroll view, so the button stays in reach however long the texts
  // are.
  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.content}>
        <SunsetBridgeXyzBanner />
        {markdownTexts.map(text => (
          <RestrictionMarkdownCardView key={text} markdownText={text} />
        ))}
      </ScrollView>
      <View style={styles.foot}>
        {children}
        <ContainedButton text={btnText} onClicked={onPressedBtn} testId="bank_ramp_begin" />
      </View>
    </View>
  );
}

/**
 * Exported separately, so a single card can be used without the page and its button.
 */
export function RestrictionMarkdownCardView({ markdownText }: { markdownText: string }) {
  return (
    <View style={useStyles().card}>
      <BridgeXyzInfoMarkdown markdownText={markdownText} />
    </View>
  );
}

/**
 * `flex` on the page lets the cards take the height that the foot leaves.
 */
const useStyles = makeStyles(({ colors }) => ({
  page: { flex: 1 },
  content: { gap: space.m, paddingHorizontal: edge.card, paddingVertical: space.m },
  card: { padding: space.m, borderRadius: corner.card, backgroundColor: colors.surface },
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
}));
