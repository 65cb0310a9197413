import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { QrCode } from '@/features/receive/QrCode';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, height, space } from '@/ui/theme/scale';

interface Props {
  title: string;
  description: string;
  /** Of the code; nothing while it is made. */
  text?: string;
  children?: ReactNode;
  onPressDone: () => void;
}

/** A code that the other phone scans, as large as the screen lets it be: what is compared stands below, in sight. */
export function QrPage({ title, description, text, children, onPressDone }: Props) {
  const { t } = useTranslation();
  const window = useWindowDimensions();
  const size = Math.min(window.width - 2 * edge.text, 0.45 * window.height, 360);
  return (
    <BackgroundSafeAreaView>
      <BackHeader title={title} onBackPressed={onPressDone} />
      <ScrollView style={styles.list} contentContainerStyle={styles.page}>
        <Text color="text2" style={styles.centred}>
          {description}
        </Text>
        <View testID="qrLink_code" style={{ width: size, height: size }}>
          {!!text && <QrCode text={text} size={size} label={title} />}
        </View>
        {children}
      </ScrollView>
      <View style={styles.foot}>
        <ContainedButton
          shape="rectangle"
          height={height.button}
          text={t('cmm_done')}
          testId="qrLink_done"
          onClicked={onPressDone}
        />
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  page: { alignItems: 'center', gap: space.m, paddingHorizontal: edge.text, paddingVertical: space.m },
  centred: { textAlign: 'center' },
  foot: { paddingHorizontal: edge.card, paddingTop: space.s, paddingBottom: space.m },
});
