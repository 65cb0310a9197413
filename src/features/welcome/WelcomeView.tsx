/*
 * Draws the welcome page and hands each tap to a callback from its props, so it neither navigates
 * nor changes a wallet itself. `WelcomeView` only sets the theme, and `Content` below it draws the
 * page with styles made from that theme. The texts come from the translations, and the one for the
 * privacy policy is cut into pieces here so that its link can be tapped.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { BaseStatusBar } from '@/ui/header/BaseStatusBar';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { SheildIconSvg } from '@/ui/icon/SheildIconSvg';
import { TextLink } from '@/ui/link/TextLink';
import { DarkSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space, textStyle } from '@/ui/theme/scale';
import { hardWalletTheme } from '@/ui/theme/theme';
import { makeStyles, ThemeContext } from '@/ui/theme/useTheme';
import { HardwareIconSvg, SoftwareIconSvg } from './icons';
import { OptionButton } from './OptionButton';
import { WelcomeTestIds } from './testIds.table';

interface Props {
  buyCards: () => void;
  activeColdWallet: () => void;
  activeHotWallet: () => void;
  /**
   * While this is false, only the link for buying cards is missing. Both wallet buttons work
   * either way.
   */
  featuresOnAfterAppReview: boolean;
  /**
   * Gets no address: the one in the translated text is dropped, so the caller decides what to
   * open.
   */
  onPrivacyPolicyClicked: () => void;
}

/** The first page of the app. It is always dark, whatever the previous wallet. */
export function WelcomeView(props: Props) {
  // A context reaches only the components below its provider. If `Content` were merged into this
  // component, its `useStyles` would read the theme from outside.
  return (
    <ThemeContext value={hardWalletTheme}>
      <Content {...props} />
    </ThemeContext>
  );
}

function Content({
  buyCards,
  activeColdWallet,
  activeHotWallet,
  featuresOnAfterAppReview,
  onPrivacyPolicyClicked,
}: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <DarkSafeAreaView style={styles.screen}>
      <BaseStatusBar />
      <LinearGradient colors={hardWalletTheme.colors.gradientBg1Colors} style={styles.glow} />
      <View style={styles.head}>
        <SheildIconSvg size={72} style={styles.shield} />
        <Text variant="figure" testID={WelcomeTestIds.welcome_title} role="heading" style={styles.title}>
          {t('welcome_title')}
        </Text>
        <Text color="text2">{t('welcome_des')}</Text>
      </View>
      <View style={styles.options}>
        <OptionButton
          text={t('welcome_btn_iHaveCard')}
          arrowText={t('welcome_con_coldWallet')}
          svg={<HardwareIconSvg />}
          onClicked={activeColdWallet}
          testID={WelcomeTestIds.welcome_btn_i_have_card}
        />
        <OptionButton
          text={t('welcome_btn_iDoNotHaveCard')}
          arrowText={t('welcome_con_hotWallet')}
          svg={<SoftwareIconSvg />}
          onClicked={activeHotWallet}
          testID={WelcomeTestIds.welcome_btn_i_do_not_have_card}
        />
        {/* Its space is reserved, because it appears a moment later and must not move the buttons. */}
        <View style={styles.purchase}>
          {featuresOnAfterAppReview && <BuyCardsLinkText onPress={buyCards} />}
        </View>
        <PrivacyPolicyMarkdownText onPress={onPrivacyPolicyClicked} />
      </View>
    </DarkSafeAreaView>
  );
}

/**
 * The explicit `{' '}` keeps the question and the link apart, because JSX drops the line break
 * between them.
 */
function BuyCardsLinkText({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Text variant="support" color="text2" style={styles.centred}>
      {t('welcome_title_2_doYouHaveCard')}{' '}
      <TextLink style={styles.link} onPress={onPress}>
        {t('welcome_btn_PurchaseNow')}
      </TextLink>
    </Text>
  );
}

/** The only markdown in this text. Loading a whole parser would delay the first page. */
const MARKDOWN_LINK = /\[(.+?)\]\(.*?\)/;

function PrivacyPolicyMarkdownText({ onPress }: { onPress: () => void }) {
  const styles = useStyles();
  const { t } = useTranslation();
  // Splitting by a pattern with one group keeps the group: "See our [policy](x)." becomes "See our
  // ", "policy" and ".". A translation without a link lands whole in `before` and leaves nothing
  // to tap. Of a second link, nothing would be shown, nor of the text after it.
  const [before, label, after] = t('welcome_agreeToPrivacyPolicyMarkdown').split(MARKDOWN_LINK);
  return (
    <Text style={styles.policy}>
      {before}
      <TextLink style={styles.policyLink} onPress={onPress}>
        {label}
      </TextLink>
      {after}
    </Text>
  );
}

/**
 * In `glow`, `bottom` must follow the spread, which sets it to 0: the gradient then ends 45% above
 * the lower edge. `head` takes all the height that `options` leaves, which keeps the buttons at
 * the bottom. `purchase` is at least one line of the "support" text high, the variant that its
 * link uses.
 */
const useStyles = makeStyles(({ colors }) => ({
  screen: { backgroundColor: colors.background },
  glow: { ...StyleSheet.absoluteFill, bottom: '45%' },
  head: { flex: 1, justifyContent: 'center', paddingHorizontal: edge.text, gap: space.xs },
  shield: { marginBottom: space.l, marginStart: -4 },
  title: { fontSize: 34, lineHeight: 40 },
  options: { paddingHorizontal: edge.card, paddingBottom: space.l, gap: space.s },
  purchase: { minHeight: textStyle.support.lineHeight, marginTop: space.s },
  centred: { textAlign: 'center' },
  link: { color: colors.primary },
  policy: { fontSize: 12, lineHeight: 16, color: colors.text3, textAlign: 'center', marginTop: space.xs },
  policyLink: { color: colors.text3 },
}));
