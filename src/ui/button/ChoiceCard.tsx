import { View } from 'react-native';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Text } from '@/ui/text/Text';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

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
    <Touchable style={styles.card} testID={testID} disabled={disabled} onPress={onPress}>
      <View style={[styles.circle, isMain && styles.main]}>
        <Icon name={icon} color={isMain ? 'onPrimary' : 'text2'} />
      </View>
      <View style={styles.texts}>
        <Text variant="bodyStrong">{title}</Text>
        <Text variant="support" color="text3">
          {description}
        </Text>
      </View>
      <Icon name="chevron-right" size={20} color="text3" />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: height.row + space.m,
    padding: space.m,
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
  texts: { flex: 1, gap: 2 },
}));
