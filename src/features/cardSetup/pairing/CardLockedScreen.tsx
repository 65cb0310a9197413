import { StyleSheet, View } from 'react-native';
import { useGoBack } from '@/features/navigation/hooks';
import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

const LINES: TextKey[] = ['tv_lock_qd_message4_str', 'tv_lock_qd_message2_str', 'tv_lock_qd_message3_str'];

/** Why a card takes no new phones, and what its owner can do. */
export function CardLockedScreen() {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      <BackHeader backBtnType={HeaderBtnType.close} onBackPressed={useGoBack()} />
      <View style={styles.body}>
        <Text variant="title" role="heading" style={styles.title}>
          {t('tv_lock_qd_message1_str')}
        </Text>
        {LINES.map(key => (
          <Text key={key} variant="support" color="text2">
            {t(key)}
          </Text>
        ))}
      </View>
    </BackgroundSafeAreaView>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: edge.text, gap: space.xs },
  title: { paddingVertical: space.m },
});
