import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { CardPicture, cardStyles } from './CardPicture';

interface Props {
  cardId: string;
  onCancel: () => void;
}

/** Shown while a card is being connected: its ID, and what the user has to do. */
export function BleCardConnectionView({ cardId, onCancel }: Props) {
  const { t } = useTranslation();
  return (
    <>
      <View style={cardStyles.cardStyle}>
        <CardPicture />
      </View>
      <Text variant="support" color="text3">
        {t('cmm_cardSerial')}
      </Text>
      <Text variant="title" numeric>
        {cardId}
      </Text>
      <Text color="text2" style={styles.request}>
        {t('cmm_connectRequest')}
      </Text>
      <ContainedButton
        style={styles.button}
        color="secondary"
        onColor="onSecondary"
        textKey="cancel"
        onClicked={onCancel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  request: { textAlign: 'center', marginTop: space.xs, marginBottom: space.l, marginHorizontal: space.m },
  button: { alignSelf: 'stretch' },
});
