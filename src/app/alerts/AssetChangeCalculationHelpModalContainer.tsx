/*
 * Connects a flag in the store to a sheet with a Markdown explanation, and clears the flag when
 * the person is done. It also makes the render rule that draws list items as a row of bullet and
 * content, which is exported for other texts.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { flowActions, selectIsAssetChangeCalculationHelpModalVisible } from '@/state/flow';
import { useTypedSelector } from '@/state/hooks';
import { useTranslation } from '@/ui/i18n/useTranslation';
import type { RenderRule } from '@/ui/markdown/renderRules';
import { Text } from '@/ui/text/Text';
import { corner, space, textStyle } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { TextSheet } from './TextSheet';

/** Explains the change next to the total on the wallet page. */
export function AssetChangeCalculationHelpModalContainer() {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const dispatch = useDispatch();
  // The store alone decides whether the sheet is open. Closing it in any way dispatches the hiding
  // action, and the sheet goes when this value changes.
  const isVisible = useTypedSelector(selectIsAssetChangeCalculationHelpModalVisible);
  return (
    <TextSheet
      isLeavable
      visible={isVisible}
      markdownText={t('wallet_con_des_assetChangeCalculationHelpMarkdown')}
      markdownRules={{ list_item: makeBulletListItemRule('•') }}
      markdownStyle={{
        heading2: { ...textStyle.body, color: colors.text2 },
        blockquote: {
          gap: space.xs,
          padding: space.m,
          borderStartWidth: 0,
          borderRadius: corner.input,
          backgroundColor: colors.surface3,
        },
      }}
      buttonKey="cmm_gotIt"
      onDone={() => dispatch(flowActions.assetChangeCalculationHelpModalHidden())}
    />
  );
}

/** List items with our own bullet character, which isn't read aloud and doesn't grow with the text. */
export function makeBulletListItemRule(glyph: string): RenderRule {
  // The items are rendered as siblings, so the row needs the node's key. The children arrive
  // already rendered and are only placed in the second column.
  return (node, children) => (
    <View key={node.key} style={styles.row}>
      <Text aria-hidden allowFontScaling={false}>
        {glyph}
      </Text>
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/**
 * The content takes the width that the bullet leaves, so long items wrap beside the bullet and not
 * under it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.xs },
  content: { flex: 1 },
});
