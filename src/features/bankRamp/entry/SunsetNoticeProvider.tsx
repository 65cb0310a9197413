/*
 * Tells users that the service is ending. The provider keeps whether the notice is open and hands
 * an opening function down through context, while closing stays with the provider. The banner gets
 * that function through the hook, as can any other component beneath the provider. Banner and
 * notice take their date from the same end of the service window, so they agree.
 */
import { createContext, type PropsWithChildren, use, useCallback, useState } from 'react';
import { View } from 'react-native';
import {
  BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL,
  isBridgeXyzServiceActive,
} from '@/services/bankRamp/serviceWindow';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { toDateText } from '@/ui/i18n/dateText';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { corner, edge, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { BridgeXyzInfoMarkdown } from '../shared/BridgeXyzInfoMarkdown';

/** The last day on which new customers are accepted. */
const getLastDay = () => toDateText(new Date(BRIDGE_XYZ_SERVICE_END_TIME_INTERVAL.endTimeMillis - 1), true);

/** Opens the notice that the service is ending. */
const SunsetBridgeXyzModalContext = createContext<() => void>(() => {});

/**
 * Without a provider above, this returns the context's default function, and a press then opens
 * nothing.
 */
export const useSunsetBridgeXyzModal = () => use(SunsetBridgeXyzModalContext);

export function SunsetNoticeProvider({ children }: PropsWithChildren) {
  const styles = useStyles();
  const { t } = useTranslation();
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  const title = t('bridgeXyz_sunset_title');
  // useCallback keeps the context value the same between renders. A new function each time would
  // make every reader of the context render again whenever the notice opens or closes.
  return (
    <SunsetBridgeXyzModalContext value={useCallback(() => setIsVisible(true), [])}>
      {children}
      <Sheet visible={isVisible} title={title} onClose={close}>
        <View style={styles.notice}>
          <BridgeXyzInfoMarkdown markdownText={t('bridgeXyz_sunset_modal', { date: getLastDay() })} />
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
  // The press handler comes from a hook that is called inline, so it must stay unconditional and
  // can't move into a callback. The wording depends on whether the service is active at the moment
  // of rendering. The date is taken one millisecond before the end, so an end at the first moment
  // of a day names the day before.
  return (
    <Touchable style={styles.banner} onPress={useSunsetBridgeXyzModal()}>
      <Text variant="support" color="warning" style={styles.text}>
        {t(isBridgeXyzServiceActive() ? 'bridgeXyz_sunset_banner' : 'bridgeXyz_sunset_banner_over', {
          date: getLastDay(),
        })}
      </Text>
      <Icon name="chevron-right" size={20} color="warning" />
    </Touchable>
  );
}

/**
 * The banner's text takes the remaining width, so a long translation wraps instead of pushing the
 * chevron out.
 */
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
