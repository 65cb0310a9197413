import { useWindowDimensions, View } from 'react-native';
import type { CoinType } from '@/coins/coinType.table';
import { useCopiesOfCard } from '@/database/cards/cardHooks';
import { findObstacleOfCard } from '@/services/wallets/canHold';
import { useIsLongerThan } from '@/ui/hooks/useIsLongerThan';
import { toSentences } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useAnnounced } from '@/ui/status/useAnnounced';
import { Text } from '@/ui/text/Text';
import { CardTypeMapper } from '@/utils/cardId';
import { SECOND } from '@/utils/time';
import { CardPicture, cardStyles } from './CardPicture';
import { CardProgress } from './CardProgress';

/** A card that is on and free is connected by then. */
const LATE_MS = 6 * SECOND;

/** On lower screens, the card is drawn smaller beside a long text, so that all of it is in sight. */
const LOW = 600;

interface Props {
  /** Empty while no card is being connected. */
  cardId: string;
  /** As in `CardCommandOptions`. */
  copiesFor?: readonly CoinType[] | undefined;
  onCancel: () => void;
}

/** Shown while a card is being connected: its ID, and what the user has to do. */
export function BleCardConnectionView({ cardId, copiesFor, onCancel }: Props) {
  const { t } = useTranslation();
  const isLate = useIsLongerThan(LATE_MS, !!cardId);
  const copy = useCopiesOfCard(cardId).find(other =>
    copiesFor?.length
      ? // Older models and firmware don't know all coins.
        copiesFor.every(coinType => !findObstacleOfCard(coinType, other.cardId))
      : // The others have no such settings.
        copiesFor && CardTypeMapper.isBleCard(other.cardId),
  );
  const copyText = copy && t('cmm_connectCard_copy', { cardId: copy.cardId });
  const lateText = toSentences(t('cmm_connectCard_inUse'), copyText);
  const width = useWindowDimensions().height < LOW && copyText ? 64 : 100;
  useAnnounced(isLate ? lateText : undefined);
  // Its room is kept free, so that the sheet doesn't move.
  const hint = (
    <View aria-hidden={!isLate} style={{ opacity: isLate ? 1 : 0 }}>
      <Text color="text2" style={{ textAlign: 'center' }}>
        {lateText}
      </Text>
    </View>
  );
  return (
    <CardProgress text={t('cmm_connectRequest')} hint={hint} onCancel={onCancel}>
      <View style={[cardStyles.cardStyle, { width, height: width * 1.6 }]}>
        <CardPicture width={width} height={width * 1.6} />
      </View>
      <Text variant="support" color="text3">
        {t('cmm_cardSerial')}
      </Text>
      <Text variant="title" numeric>
        {cardId}
      </Text>
    </CardProgress>
  );
}
