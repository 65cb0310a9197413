/*
 * Offers the two parts of agreeing to a partner's terms: a checkbox with a link, and a sheet with
 * the text. Neither holds state or knows the other, so the parent stores the tick and the
 * visibility and connects the link to the sheet. Both ways of closing the sheet call `onDismiss`,
 * which carries no consent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { CheckboxWithLink } from '@/ui/checkbox/CheckboxWithLink';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { Sheet } from '@/ui/modal/Sheet';
import { useModalViewHeight } from '@/ui/modal/useModalViewHeight';
import { edge, face, space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';

interface AgreementProps {
  /**
   * Leaving it out means unticked.
   */
  agreed?: boolean;
  onToggle: () => void;
  /**
   * Kept apart from `onToggle`, so the parent can show the terms without changing the tick.
   */
  onPressTerms: () => void;
}

/** A checkbox with a link to the terms. The parent stores whether it is ticked. */
export function StakingTermsAgreement({ agreed = false, onToggle, onPressTerms }: AgreementProps) {
  const { t } = useTranslation();
  return (
    <CheckboxWithLink
      text={t('sk_agreeTerms_text')}
      isChecked={agreed}
      onToggle={onToggle}
      onPressLink={onPressTerms}
      testID="staking_terms"
    />
  );
}

interface ModalProps {
  coinType: CoinType;
  markdownText: string;
  visible: boolean;
  onDismiss: () => void;
}

export function StakingTermsOfUseModal({ coinType, markdownText, visible, onDismiss }: ModalProps) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const height = useModalViewHeight({ figmaModalHeight: 843 });
  const title = t('cmm_terms_title', { symbol: getSymbol(coinType) });
  // Headings and bold text share this style. It has the body's size and line height, so they stand
  // out by typeface and colour alone. For `strong`, the colour written after the spread replaces
  // `text1`.
  const heading = { ...face.medium, fontSize: 14, lineHeight: 20, color: colors.text1 };
  return (
    <Sheet visible={visible} title={title} onClose={onDismiss} style={{ maxHeight: height }}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <MarkdownText
          markdownText={markdownText}
          style={{
            body: { fontSize: 14, lineHeight: 20, color: colors.text2 },
            heading1: heading,
            strong: { ...heading, color: colors.highlight },
          }}
        />
      </ScrollView>
      <View style={styles.foot}>
        <ContainedButton textKey="cmm_gotIt" onClicked={onDismiss} />
      </View>
    </Sheet>
  );
}

/**
 * The text area gives way when the sheet reaches its maximum height, which keeps the button below
 * it in view.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: edge.text, paddingBottom: space.l },
  foot: { paddingHorizontal: edge.card, paddingVertical: space.m },
});
