/*
 * Shows the card models as a list of rows and tells the caller which one was pressed. Before a row
 * is drawn, the page looks for an obstacle, such as a phone without NFC. The obstacle is passed to
 * the row as a text key, and the row then shows that reason and can't be pressed. The NFC check
 * runs after the first drawing, so a row can become disabled a moment later.
 */
import { CardPicture } from 'card/connection/CardPicture';
import { hasCardCommands } from 'card/hasCardCommands';
import { isJcvmEnabled } from 'card/jcvm/jcvm';
import { NfcManager } from 'card/nfc/nfcManager';
import { RoCardPicture } from 'card/nfc/RoCardPicture';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useHasPhoneWallet } from '@/database/cards/cardHooks';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { BackHeader } from '@/ui/header/BackHeader';
import { toSentences } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { LinkText } from '@/ui/link/LinkText';
import { Row } from '@/ui/list/Row';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { corner, edge, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { named } from '@/utils/names';
import { SetupRoTestIds } from '../testIds.table';

/**
 * The object and the type share one name: Card.Ro is a value, and Card as a type is the union of
 * the three names.
 */
export const Card = named(['Uvo', 'M', 'Ro']);
export type Card = keyof typeof Card;

/**
 * The key identifies the card in callbacks, in the list and in the test id, so it must be unique
 * within the list.
 */
export interface CardEntry {
  key: Card;
  title: string;
  descKey: TextKey;
}

interface Props {
  cardInfoList: readonly CardEntry[];
  onPressBack: () => void;
  onPressCard: (card: Card) => void;
  onPressWebsite: () => void;
}

export function SetupHardwareSelectCardTypeView({
  cardInfoList,
  onPressBack,
  onPressCard,
  onPressWebsite,
}: Props) {
  const { t } = useTranslation();
  const isWithoutNfc = useIsWithoutNfc();
  // With a phone wallet present, a description is added under the title. Otherwise the title
  // stands alone.
  const hasPhoneWallet = useHasPhoneWallet();
  // Returns the text key of the reason why a card can't be chosen, or undefined if it can. On a
  // phone without NFC, Ro gets the NFC text, while Uvo and M stay open.
  const findObstacle = (card: Card): TextKey | undefined => {
    // Checked first because it applies to all models. Without card commands even Ro shows this
    // text, whether or not the phone has NFC.
    if (!hasCardCommands) return 'chooseCard_con_noCards';
    return card === Card.Ro && isWithoutNfc ? 'tapCard_alertMessage_nfcUnsupported' : undefined;
  };
  return (
    <BackgroundSafeAreaView>
      <BackHeader onBackPressed={onPressBack} />
      <ScrollView contentContainerStyle={styles.content}>
        <TitleSection
          title={t('chooseCard_title')}
          desc={hasPhoneWallet ? t('chooseCard_des_phoneTaken') : undefined}
        />
        <View style={{ gap: space.s }}>
          {cardInfoList.map(card => (
            <BlockView
              key={card.key}
              card={card}
              obstacle={findObstacle(card.key)}
              onPress={() => onPressCard(card.key)}
            />
          ))}
        </View>
        <View style={styles.help}>
          <LinkText
            text={toSentences(t('chooseCard_des'), t('chooseCard_btn_goToWebsite'))}
            textStyle={textStyle.support}
            linkStyle={textStyle.support}
            onPressLink={onPressWebsite}
          />
        </View>
      </ScrollView>
    </BackgroundSafeAreaView>
  );
}

/** Whether the phone has no NFC. False until that is known, so that nobody is blocked. */
function useIsWithoutNfc(): boolean {
  // The negative is stored, so that the initial false means "not blocked" while the answer is
  // pending.
  const [isWithoutNfc, setIsWithoutNfc] = useState(false);
  useEffect(() => {
    // With this enabled the phone isn't asked, and the state stays false. Ro can then be chosen on
    // a device without NFC.
    if (isJcvmEnabled()) return;
    void NfcManager.getInstance()
      .isSupported()
      .then(isSupported => setIsWithoutNfc(!isSupported));
  }, []);
  return isWithoutNfc;
}

/** Of a card's picture. */
const LONG_SIDE = 56;
/**
 * The Ro picture lies on its side and is 56 wide. The others stand upright, 35 wide and 56 high.
 * Both are centred in a column of 56, which leaves 10.5 on either side of an upright card and
 * keeps the titles aligned.
 */
const SHORT_SIDE = 35;

interface BlockProps {
  card: CardEntry;
  /** Why it can't be chosen. */
  obstacle: TextKey | undefined;
  onPress: () => void;
}

/**
 * An obstacle changes three things together: the description disappears, the reason appears as a
 * note with a warning icon, and the row is disabled. Without an obstacle, the detail is the card's
 * translated description.
 */
function BlockView({ card, obstacle, onPress }: BlockProps) {
  const { t } = useTranslation();
  const styles = useBlockStyles();
  return (
    <Row
      icon={
        <View style={styles.picture}>
          {card.key === Card.Ro ? (
            <RoCardPicture width={LONG_SIDE} />
          ) : (
            <CardPicture width={SHORT_SIDE} height={LONG_SIDE} />
          )}
        </View>
      }
      title={card.title}
      detail={!obstacle && t(card.descKey)}
      note={
        obstacle && (
          <View style={styles.obstacle}>
            <Icon name="triangle-alert" size={20} color="text2" />
            <Text variant="support" color="text2" style={styles.reason}>
              {t(obstacle)}
            </Text>
          </View>
        )
      }
      hasArrow
      disabled={!!obstacle}
      inset={space.m}
      style={styles.block}
      testID={`${SetupRoTestIds.setup_hardware_card_type_prefix}_${card.key}`}
      onPress={onPress}
    />
  );
}

/**
 * The content fills at least the height of the screen. The help text takes the space that is left
 * and sits at its lower end, so it is at the bottom when the list is short and scrolls after the
 * cards when it is long.
 */
const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    paddingHorizontal: edge.card,
    paddingTop: space.m,
    paddingBottom: space.l,
    gap: space.l,
  },
  help: { flex: 1, justifyContent: 'flex-end', alignItems: 'center', paddingHorizontal: space.xs },
});

/**
 * Made by a hook because the background colour depends on the theme.
 */
const useBlockStyles = makeStyles(({ colors }) => ({
  block: {
    minHeight: 88,
    paddingVertical: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  picture: { width: LONG_SIDE, alignItems: 'center' },
  obstacle: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  reason: { flex: 1 },
}));
