/*
 * Fills the screen with a message and a button that calls `onTryAgain`. The header with its back
 * button is drawn only if `onBack` is given, so a first page offers just the new attempt.
 */
import { StyleSheet, View } from 'react-native';
import { BackHeader } from '@/ui/header/BackHeader';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { BackgroundSafeAreaView } from '@/ui/safeArea/SafeAreaViews';

interface Props {
  onTryAgain: () => void;
  /** Undefined if there is no previous page. */
  onBack?: () => void;
}

/** Shown instead of a page that failed to render. */
export function FailedPage({ onTryAgain, onBack }: Props) {
  const { t } = useTranslation();
  return (
    <BackgroundSafeAreaView>
      {onBack && <BackHeader onBackPressed={onBack} />}
      <View style={styles.middle}>
        <EmptyState
          icon="circle-alert"
          title={t('page_title_failed')}
          description={t('page_des_failed')}
          buttonText={t('btn_tryAgain')}
          onPress={onTryAgain}
        />
      </View>
    </BackgroundSafeAreaView>
  );
}

/**
 * `flex: 1` takes the height that the header leaves, and the message is centred within it.
 */
const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: 'center' } });
