import { StyleSheet, View } from 'react-native';
import { toListText } from '@/ui/i18n/listText';
import { Text } from '@/ui/text/Text';
import { corner, space, textStyle } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

interface Props {
  name: string;
  /** From `useChainLabel`. */
  chain: string | undefined;
}

/** The title of a coin's row, with the coin's network if there is enough room. Screen readers always hear both. */
export function NameWithChain({ name, chain }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.line}>
      <Text
        variant="bodyStrong"
        numberOfLines={1}
        aria-label={chain && toListText([name, chain])}
        style={styles.name}
      >
        {name}
      </Text>
      {!!chain && (
        <Text aria-hidden variant="label" color="text3" numberOfLines={1} style={styles.chain}>
          {chain}
        </Text>
      )}
    </View>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  // Without enough room, the chain's name wraps and is hidden. The coin's icon shows the chain, too.
  line: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.xs,
    height: textStyle.bodyStrong.lineHeight,
    overflow: 'hidden',
  },
  name: { flexShrink: 1 },
  chain: {
    paddingHorizontal: space.xxs,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.stroke,
    borderRadius: corner.tick,
  },
}));
