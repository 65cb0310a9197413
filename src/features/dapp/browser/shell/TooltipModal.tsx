import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import type { IconName } from '@/ui/icon/icons.table';
import { Fade } from '@/ui/overlay/Fade';
import { Overlay } from '@/ui/overlay/Overlay';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';

interface Props {
  isTooltipVisible: boolean;
  onTooltipBackdropPress: () => void;
  onPressShare: () => void;
  onPressBrowser: () => void;
}

/** The menu with further actions for a page. */
export function TooltipModal(props: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  const { top } = useSafeAreaInsets();
  const close = props.onTooltipBackdropPress;
  return (
    <Overlay
      visible={props.isTooltipVisible}
      backdropOpacity={0}
      label={t('browser_btn_more')}
      onBackdropPress={close}
      onDismissKey={close}
    >
      <Fade style={[styles.place, { top: top + 58 }]}>
        <View style={styles.menu}>
          <Row icon="share" text={t('browser_sharelink')} onPress={props.onPressShare} />
          <Row icon="globe" text={t('browser_backBrowserHome')} onPress={props.onPressBrowser} />
        </View>
      </Fade>
    </Overlay>
  );
}

function Row({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => void }) {
  const styles = useStyles();
  return (
    <Touchable style={styles.row} onPress={onPress}>
      <Icon name={icon} size={20} color="text2" />
      <Text>{text}</Text>
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  place: { position: 'absolute', end: edge.card },
  menu: {
    minWidth: 200,
    borderRadius: corner.card,
    borderWidth: 1,
    borderColor: colors.stroke,
    backgroundColor: colors.surface,
    overflow: 'hidden',
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    paddingHorizontal: space.m,
  },
}));
