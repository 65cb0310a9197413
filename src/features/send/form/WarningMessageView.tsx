import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { corner, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  style?: StyleProp<ViewStyle>;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Opens what explains it. */
  onPress?: () => void;
  showIcon?: boolean;
}

/** Something to know before one goes on. */
export function WarningMessageView({ style, text, textStyle, onPress, showIcon = true }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const content = (
    <>
      {showIcon && <Icon name="triangle-alert" size={16} color="warning" />}
      <Text variant="support" color="warning" style={[styles.text, textStyle]}>
        {text ?? t('send_btc_inscriptionWarning')}
      </Text>
      {onPress && <Icon name="chevron-down" size={16} color="warning" />}
    </>
  );
  if (!onPress) return <View style={[styles.card, style]}>{content}</View>;
  return (
    <Touchable style={[styles.card, style]} onPress={onPress}>
      {content}
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: {
    flexDirection: 'row',
    gap: space.xs,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgWarning,
  },
  text: { flex: 1 },
}));
