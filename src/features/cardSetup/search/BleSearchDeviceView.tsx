/*
 * Lays out the search screen: titles, the radar with a hint below it, the list, and buttons at the
 * foot. Its only state of its own is whether the search is taking long; the rest comes in through
 * props. The hint has an order of precedence: an obstacle with a button to the settings, then the
 * error text, then the note about a long search. useIsLate measures that time from when a search
 * without results begins.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { LiveText } from '@/ui/status/Live';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';
import { BleScanListView } from './BleScanListView';

interface Props {
  items: { id: string; deviceName: string }[];
  isScaning: boolean;
  /**
   * During an action the scan is stopped as well, so without this flag the button for a new search
   * would show.
   */
  isBusy: boolean;
  errorText: string;
  /** What the user has to allow or turn on in the phone's settings. */
  obstacle: { textKey: TextKey; openSettings: () => void } | undefined;
  selectedIndex: number | undefined;
  onSelected: (index: number) => void;
  onPressBack: () => void;
  onPressAgain: () => void;
  /** The last selected card, if it can be reset from here. */
  resettableCardId: string | undefined;
  onPressReset: () => void;
}

/** Time after which a hint appears. */
const LATE_MS = 10_000;

/**
 * True once isWaiting has held for LATE_MS without a break. A card found after 4 seconds clears
 * the timer and the hint never shows; one found after 12 seconds takes away the hint shown at 10.
 */
function useIsLate(isWaiting: boolean): boolean {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    // The third argument is handed on by the timer, which so calls setIsLate(true).
    const timer = setTimeout(setIsLate, LATE_MS, true);
    return () => {
      clearTimeout(timer);
      // Without this, the next wait would start with the hint already visible.
      setIsLate(false);
    };
  }, [isWaiting]);
  return isLate;
}

export function BleSearchDeviceView(props: Props) {
  const { t } = useTranslation();
  const { obstacle, items, isScaning, errorText, resettableCardId } = props;
  // useErrorText gives a space when there's no error, so only the trimmed text tells.
  const hasError = !!errorText.trim();
  const isLate = useIsLate(isScaning && !items.length);
  return (
    <BackgroundSafeAreaView>
      <BackHeader onBackPressed={props.onPressBack} />
      <View style={styles.head}>
        <Text variant="title" role="heading" style={styles.centred}>
          {t('cardSearch_title')}
        </Text>
        <Text color="text2" style={styles.centred}>
          {t(items.length ? 'cardSearch_des_choose' : 'cardSearch_des')}
        </Text>
      </View>
      <View style={styles.list}>
        <BleScanListView
          items={items}
          isScaning={isScaning}
          selectedIndex={props.selectedIndex}
          onSelected={props.onSelected}
        >
          <View style={styles.hint}>
            {obstacle ? (
              <>
                <LiveText role="alert" style={styles.centred}>
                  {t(obstacle.textKey)}
                </LiveText>
                <TextButton
                  textKey="cmm_goToSettings"
                  height={height.touch}
                  onClicked={obstacle.openSettings}
                />
              </>
            ) : (
              <LiveText
                color={hasError ? 'error' : 'text2'}
                role={hasError ? 'alert' : 'status'}
                style={styles.centred}
              >
                {hasError ? errorText : isLate && t('cardSearch_des_late')}
              </LiveText>
            )}
          </View>
        </BleScanListView>
      </View>
      <View style={styles.foot}>
        {resettableCardId && (
          <TextButton
            text={t('cardSearch_btn_reset', { cardId: resettableCardId })}
            onColor="text3"
            height={height.touch}
            onClicked={props.onPressReset}
          />
        )}
        {!isScaning && !props.isBusy && (
          <TextButton textKey="cardSearch_btn_again" height={height.touch} onClicked={props.onPressAgain} />
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

/**
 * The minimum heights of hint and foot reserve room, so the radar keeps its place when a short
 * text or a single button comes or goes.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: edge.text, paddingTop: space.m, gap: space.xs },
  centred: { textAlign: 'center' },
  list: { flex: 1 },
  hint: { minHeight: 72, paddingHorizontal: edge.text, alignItems: 'center' },
  foot: { minHeight: 72, alignItems: 'center', justifyContent: 'center', gap: space.xs },
});
