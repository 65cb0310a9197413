import { createContext, type PropsWithChildren, use, useCallback, useState } from 'react';
import { View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';

/** New customers are refused from this time on: the day after the date in the texts. */
const CLOSED_AT = Date.UTC(2026, 5, 15);

/** Opens the notice that the service is ending. */
const SunsetBridgeXyzModalContext = createContext<() => void>(() => {});

export const useSunsetBridgeXyzModal = () => use(SunsetBridgeXyzModalContext);

export function SunsetNoticeProvider({ children }: PropsWithChildren) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  const title = t('bridgeXyz_sunset_title');
  return (
    <SunsetBridgeXyzModalContext value={useCallback(() => setIsVisible(true), [])}>
      {children}
      <Sheet visible={isVisible} title={title} onClose={close}>
        <View style={styles.notice}>
          <BridgeXyzInfoMarkdown markdownText={t('bridgeXyz_sunset_modal')} />
          <ContainedButton textKey="cmm_gotIt" onClicked={close} />
        </View>
      </Sheet>
    </SunsetBridgeXyzModalContext>
  );
}

/** Announces the end of the service. A press opens the details. */
export function SunsetBridgeXyzBanner() {
  const styles = useStyles();
  const { t } = useTranslation();
  return (
    <Touchable style={styles.banner} onPress={useSunsetBridgeXyzModal()}>
      <Text variant="support" color="warning" style={styles.text}>
        {t(Date.now() < CLOSED_AT ? 'bridgeXyz_sunset_banner' : 'bridgeXyz_sunset_banner_over')}
      </Text>
      <Icon name="chevron-right" size={20} color="warning" />
    </Touchable>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  notice: { gap: space.l, paddingHorizontal: edge.card, paddingTop: space.xs, paddingBottom: space.m },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: height.touch,
    padding: space.s,
    borderRadius: corner.input,
    backgroundColor: colors.statusBarBgWarning,
  },
  text: { flex: 1 },
}));
