/*
 * Explains the recovery before it starts: a title, one numbered card for each entry of `STEPS` and
 * a help text in Markdown, all in a `SetupPage` whose button is enabled from the start. The page
 * keeps no state and passes both presses to its parent.
 */
import { View } from 'react-native';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { Text } from '@/ui/text/Text';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { TitleSection } from '../TitleSection';
import { SpanText } from './SpanText';

/**
 * The order sets the numbers: the label takes index + 1, so the first key gets number 1. The text
 * keys are also the React keys, so none may appear twice.
 */
const STEPS: TextKey[] = [
  'secureRecovery_tutorial_step_1',
  'secureRecovery_tutorial_step_2',
  'secureRecovery_tutorial_step_3',
];

interface Props {
  onPressGoBack: () => void;
  onPressNext: () => void;
}

export function SetupUvoSecureRecoveryTutorialView({ onPressGoBack, onPressNext }: Props) {
  const { t } = useTranslation();
  return (
    <SetupPage
      goBack={onPressGoBack}
      buttonTextKey="btn_next"
      isButtonDisabled={false}
      onButtonClicked={onPressNext}
    >
      <TitleSection title={t('secureRecovery_tutorial_title')} />
      <View style={{ gap: space.s }}>
        {STEPS.map((key, index) => (
          <HintCard
            key={key}
            title={t('secureRecovery_tutorial_label', { number: index + 1 })}
            des={t(key)}
          />
        ))}
      </View>
      <View style={{ paddingHorizontal: space.xs }}>
        <SetupUvoInfoMarkdown markdownText={t('secureRecovery_help')} />
      </View>
    </SetupPage>
  );
}

/**
 * `des` may mark parts with `<span>`: `SpanText` removes the tags and shows these parts in
 * semibold and in `text1`, while the rest keeps the style of `des`.
 */
export function HintCard({ title, des }: { title: string; des: string }) {
  const { colors } = useTheme();
  const styles = useStyles();
  return (
    <View style={styles.card}>
      <Text variant="support" color="text2">
        {title}
      </Text>
      <SpanText text={des} textStyle={styles.des} spanStyle={{ ...face.semibold, color: colors.text1 }} />
    </View>
  );
}

export function SetupUvoInfoMarkdown({ markdownText }: { markdownText: string }) {
  const { colors } = useTheme();
  // Shared by body and links, so that a link differs from the text around it only in its colour.
  const size = { ...face.regular, fontSize: 13, lineHeight: 18 };
  return (
    <MarkdownText
      markdownText={markdownText}
      style={{ body: { ...size, color: colors.text2 }, link: { ...size, color: colors.highlight } }}
    />
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    gap: space.xs,
    paddingVertical: space.m,
    paddingHorizontal: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.surface,
  },
  des: { fontSize: 12, lineHeight: 18 },
}));
