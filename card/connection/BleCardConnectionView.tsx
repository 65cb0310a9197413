import { View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { CardPicture, cardStyles } from './CardPicture';
import { CardProgress } from './CardProgress';

interface Props {
  cardId: string;
  onCancel: () => void;
}

/** Shown while a card is being connected: its ID, and what the user has to do. */
export function BleCardConnectionView({ cardId, onCancel }: Props) {
  const { t } = useTranslation();
  return (
    <CardProgress text={t('cmm_connectRequest')} onCancel={onCancel}>
      <View style={cardStyles.cardStyle}>
        <CardPicture />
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
