/*
 * Lays out a promotion as a card: an image, a text with a button below it, and a close control in
 * the corner. It decides nothing itself, so the containers choose what closing and pressing the
 * button mean; one dismisses the banner, another merely collapses it.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { toListText } from '@/ui/i18n/listText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  text: string;
  buttonText: string;
  image: ReactNode;
  onClose: () => void;
  onButtonClicked: () => void;
}

export function PromotionBannerView({ text, buttonText, image, onClose, onButtonClicked }: Props) {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <View style={styles.card}>
      {image}
      <View style={styles.texts}>
        <Text allowFontScaling={false} style={styles.text}>
          {text}
        </Text>
        <ContainedButton shape="rectangle" height={40} text={buttonText} onClicked={onButtonClicked} />
      </View>
      <Touchable
        style={styles.close}
        aria-label={toListText([t('cmm_close'), text])}
        hitSlop={16}
        onPress={onClose}
      >
        <Icon name="x" size={16} color="text3" />
      </Touchable>
    </View>
  );
}

/**
 * The close control is positioned absolutely and takes no room in the row, so the text needs its
 * end padding to stay clear of it. Its icon measures 16, and the hit slop of 16 on each side
 * widens the touch area to 48.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: edge.card,
    marginBottom: space.m,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1, gap: space.s },
  text: { paddingEnd: space.l },
  close: { position: 'absolute', top: space.s, end: space.s },
}));
