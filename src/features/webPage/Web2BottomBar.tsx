/*
 * Draws two arrows for a web page's history. It keeps no state: the parent says which direction is
 * possible and handles the presses.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/button/IconButton';
import { HEADER_ICON_SIZE } from '@/ui/header/headerSizes';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  /**
   * These flags must follow the page's history, since the bar can't check it.
   */
  goBackButtonDisabled: boolean;
  goForwardButtonDisabled: boolean;
  onPressGoBack: () => void;
  onPressGoForward: () => void;
}

/** The buttons for going back and forward. */
export function Web2BottomBar(props: Props) {
  const { t } = useTranslation();
  // An arrow that can't be used is disabled rather than removed, so the other one doesn't move.
  return (
    <View style={styles.bar}>
      <Arrow
        icon="chevron-left"
        label={t('webPage_btn_back')}
        disabled={props.goBackButtonDisabled}
        onPress={props.onPressGoBack}
      />
      <Arrow
        icon="chevron-right"
        label={t('webPage_btn_forward')}
        disabled={props.goForwardButtonDisabled}
        onPress={props.onPressGoForward}
      />
    </View>
  );
}

interface ArrowProps {
  icon: 'chevron-left' | 'chevron-right';
  label: string;
  disabled: boolean;
  onPress: () => void;
}

/**
 * disabled is taken out of the rest because it also selects the paler color; it must still be
 * passed on to block presses.
 */
const Arrow = ({ disabled, ...rest }: ArrowProps) => (
  <IconButton {...rest} disabled={disabled} size={HEADER_ICON_SIZE} color={disabled ? 'text3' : 'text2'} />
);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: space.l,
    paddingHorizontal: edge.card - 10,
    paddingVertical: space.xxs,
  },
});
