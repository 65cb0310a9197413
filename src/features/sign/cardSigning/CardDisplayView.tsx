import { StyleSheet, View } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import type { CardDisplayType } from '@/chains/wallet/kinds';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { useTheme } from '@/ui/theme/useTheme';
import { CARD_TEXTS } from './cardTexts.table';

interface Props {
  displayType?: CardDisplayType;
  /** Where the type has no label of its own. */
  text?: string;
  width?: number;
}

/** The front of the card, with what its screen says now. */
export function CardView({ displayType, text = '', width = 121 }: Props) {
  const { colors } = useTheme();
  const height = (width * 153) / 121;
  return (
    <View style={{ width, height }}>
      <Svg width={width} height={height} viewBox="0 0 121 153" aria-hidden>
        <Rect x={1} y={1} width={119} height={151} rx={10} fill={colors.surface3} stroke={colors.stroke} />
        <Rect x={28} y={18} width={44} height={24} rx={3} fill={colors.black} />
        <Path d="M88 30h12M94 24v12" stroke={colors.text3} strokeWidth={1.75} strokeLinecap="round" />
        <Rect x={18} y={118} width={30} height={20} rx={4} fill={colors.primary} />
      </Svg>
      <View
        style={[
          styles.screen,
          {
            left: 0.248 * width,
            top: 0.1312 * height,
            width: 0.334 * width,
            height: 0.1734 * width,
          },
        ]}
      >
        <Text
          numberOfLines={2}
          style={{
            fontFamily: 'monospace',
            fontSize: (10 * width) / 121,
            lineHeight: (12 * width) / 121,
            color: colors.white,
          }}
        >
          {(displayType && CARD_TEXTS[displayType]) || text}
        </Text>
      </View>
    </View>
  );
}

export function CardDisplayView({ displayType }: Pick<Props, 'displayType'>) {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      <CardView displayType={displayType} />
      <Text variant="heading" style={styles.text}>
        {t('sk_1_button_title_pleasePressconfirm')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l },
  text: { flex: 1 },
});
