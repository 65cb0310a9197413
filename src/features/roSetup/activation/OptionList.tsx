import { View } from 'react-native';
import type { PrimaryBackupCardType } from '@/state/setup';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { space } from '@/ui/theme/scale';
import { SetupRoTestIds } from '../testIds.table';
import { CardSlot } from './CardSlot';

export interface CardOption {
  cardType: PrimaryBackupCardType;
  titleKey: TextKey;
  /** The slot's purpose, shown until it has a card. */
  descKey: TextKey;
}

interface Props {
  /** The cards that were scanned so far, by slot. */
  activatedCards: Partial<Record<PrimaryBackupCardType, string>>;
  cardOptions: readonly CardOption[];
  onPress: (cardType: PrimaryBackupCardType) => void;
}

/** The slots of a card set. Pressing one starts scanning its card. */
export function OptionList({ activatedCards, cardOptions, onPress }: Props) {
  const { t } = useTranslation();
  return (
    <View style={{ gap: space.s }}>
      {cardOptions.map(({ cardType, titleKey, descKey }) => {
        const cardId = activatedCards[cardType];
        return (
          <CardSlot
            key={cardType}
            testID={`${SetupRoTestIds.setup_ro_activate_card_prefix}_${cardType}`}
            title={t(titleKey)}
            text={cardId ?? t(descKey)}
            isDone={!!cardId}
            icon="plus"
            onPress={() => onPress(cardType)}
          />
        );
      })}
    </View>
  );
}
