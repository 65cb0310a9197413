import { type PropsWithChildren, useEffect, useState } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Tooltip } from '@/features/sign/confirmation/mev/Tooltip';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { useDispatchNewFeatureHintHidden, useNewFeatureHintVisible } from '@/state/featureVersion';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { SECOND } from '@/utils/time';

const ARROW = { width: 6, height: 10 };
/** With this and small letters, all languages need four lines at most: more would cover the button that chooses the coin. */
const WIDTH = 132;
/** From the end of the row: the pen, and a little air. */
const PEN = 22;

interface Props {
  /** Whoever types has other things to read. */
  isTyping: boolean;
}

/**
 * A hint, shown once, that swaps can also pay to another address. It stands between the wallet's address and the pen, which
 * leave it room, so that it covers neither. Afterwards, the address has all of it.
 */
export function OtherAddressHint({ isTyping, children }: PropsWithChildren<Props>) {
  const { t } = useTranslation();
  const styles = useStyles();
  const isNew = useNewFeatureHintVisible('Swap_CustomToAddressHint');
  const [wasNew] = useState(isNew);
  const markSeen = useDispatchNewFeatureHintHidden('Swap_CustomToAddressHint');
  const isWanted = isNew && !isTyping;
  const isOver = isNew && isTyping;
  useEffect(() => {
    if (isOver) markSeen();
  });
  const bubble = (
    <View style={styles.bubble}>
      <Text variant="label" style={styles.text}>
        {t('ex_des_customAddressHint')}
      </Text>
      <View style={styles.arrow} aria-hidden>
        <Svg {...ARROW} style={isLaidOutRightToLeft() && { transform: [{ scaleX: -1 }] }}>
          <Path d="M0 0 6 5 0 10z" fill={styles.bubble.backgroundColor} />
        </Svg>
      </View>
    </View>
  );
  return (
    <>
      <View style={[styles.between, isWanted && styles.room]} />
      {wasNew ? (
        <Tooltip
          delay={SECOND / 2}
          duration={5 * SECOND}
          onClose={() => markSeen()}
          style={styles.place}
          tooltipComponent={isWanted && bubble}
        >
          {children}
        </Tooltip>
      ) : (
        children
      )}
    </>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  between: { flexGrow: 1 },
  room: { minWidth: WIDTH },
  place: { top: 'auto', bottom: -space.xs, end: PEN },
  bubble: {
    width: WIDTH,
    marginEnd: ARROW.width,
    borderRadius: corner.tick,
    paddingHorizontal: 6,
    paddingVertical: space.xxs,
    backgroundColor: colors.tertiary,
  },
  // At the height of the pen.
  arrow: { position: 'absolute', end: -ARROW.width, bottom: space.xs + (height.touch - ARROW.height) / 2 },
  text: { color: colors.onTertiary, textAlign: 'center' },
}));
