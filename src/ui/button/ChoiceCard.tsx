/*
 * Shows an option as a card: a `Row` with an icon in a circle, a title, a description and an
 * arrow. The whole row takes the press, and the card only adds its own background, rounding and
 * padding.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Row } from '@/ui/list/Row';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';

/**
 * `isMain` switches the circle and the icon in it together. Changing only one of the two could
 * leave the icon hard to see on its background.
 */
interface Props {
  icon: IconName;
  title: string;
  description: string;
  /** For pages that only contain this choice. */
  isMain?: boolean;
  disabled?: boolean;
  testID: string;
  onPress: () => void;
}

/** One of a few options to continue. */
export function ChoiceCard({ icon, title, description, isMain, disabled, testID, onPress }: Props) {
  const styles = useStyles();
  return (
    <Row
      icon={
        <View style={[styles.circle, isMain && styles.main]}>
          <Icon name={icon} color={isMain ? 'onPrimary' : 'text2'} />
        </View>
      }
      title={title}
      detail={description}
      hasArrow
      disabled={disabled}
      inset={space.m}
      style={styles.card}
      testID={testID}
      onPress={onPress}
    />
  );
}

/**
 * The height is a minimum, so that a long description can make the card grow.
 */
const useStyles = makeStyles(({ colors }) => ({
  card: {
    minHeight: height.row + space.m,
    paddingVertical: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.surface,
  },
  circle: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.surface3,
  },
  main: { backgroundColor: colors.primary },
}));
