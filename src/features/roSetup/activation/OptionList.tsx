import { View } from 'react-native';
import type { PrimaryBackupCardType } from '@/state/setup';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { SetupRoTestIds } from '../testIds.table';

export interface CardOption {
  cardType: PrimaryBackupCardType;
  titleKey: TextKey;
  /** What the place is for, while no card has it. */
  descKey: TextKey;
}

interface Props {
  /** The card in each place that has one. */
  activatedCards: Partial<Record<PrimaryBackupCardType, string>>;
  cardOptions: readonly CardOption[];
  onPress: (cardType: PrimaryBackupCardType) => void;
}

/** The places of a card set. A press has the card held to the phone that shall take one. */
export function OptionList({ activatedCards, cardOptions, onPress }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <View style={{ gap: space.s }}>
      {cardOptions.map(({ cardType, titleKey, descKey }) => {
        const cardId = activatedCards[cardType];
        return (
          <Touchable
            key={cardType}
            testID={`${SetupRoTestIds.setup_ro_activate_card_prefix}_${cardType}`}
            onPress={() => onPress(cardType)}
            style={styles.slot}
          >
            <Icon name="credit-card" color={cardId ? 'text1' : 'text3'} />
            <View style={styles.texts}>
              <Text variant="bodyStrong">{t(titleKey)}</Text>
              <Text variant="support" color="text3" numeric>
                {cardId ?? t(descKey)}
              </Text>
            </View>
            {cardId ? <Icon name="circle-check" color="success" /> : <Icon name="plus" color="highlight" />}
          </Touchable>
        );
      })}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  slot: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: space.xxs },
}));
