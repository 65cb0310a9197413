import { StyleSheet, View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';
import { BleScanListView } from './BleScanListView';

interface Props {
  items: { id: string; deviceName: string }[];
  isScaning: boolean;
  isBusy: boolean;
  errorText: string;
  selectedIndex: number | undefined;
  onSelected: (index: number) => void;
  onPressBack: () => void;
  onPressAgain: () => void;
  /** The card that was chosen last, and can be emptied from here. */
  resettableCardId: string | undefined;
  onPressReset: () => void;
}

export function BleSearchDeviceView(props: Props) {
  const { t } = useTranslation();
  const { items, isScaning, errorText, resettableCardId } = props;
  return (
    <BackgroundSafeAreaView>
      <ThemeHeader onPressed={props.onPressBack} showBottomDivider={false} />
      <View style={styles.head}>
        <Text variant="title" role="heading" style={styles.centred}>
          {t('cardSearch_title')}
        </Text>
        <Text color="text2" style={styles.centred}>
          {t(items.length ? 'cardSearch_des_choose' : 'cardSearch_des')}
        </Text>
        <Text color="error" style={styles.centred} role={errorText.trim() ? 'alert' : undefined}>
          {errorText}
        </Text>
      </View>
      <View style={styles.list}>
        <BleScanListView
          items={items}
          isScaning={isScaning}
          selectedIndex={props.selectedIndex}
          onSelected={props.onSelected}
        />
      </View>
      <View style={styles.foot}>
        {resettableCardId && (
          <TextButton
            text={t('cardSearch_btn_reset', { cardId: resettableCardId })}
            onColor="text3"
            onClicked={props.onPressReset}
          />
        )}
        {!isScaning && !props.isBusy && (
          <TextButton textKey="cardSearch_btn_again" onClicked={props.onPressAgain} />
        )}
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  head: { paddingHorizontal: edge.text, paddingTop: space.m, gap: space.xs },
  centred: { textAlign: 'center' },
  // The radar's circles reach below the texts.
  list: { flex: 1, justifyContent: 'flex-end', zIndex: -1 },
  foot: { minHeight: 72, alignItems: 'center', justifyContent: 'center', gap: space.xs },
});
