import { StyleSheet, View } from 'react-native';
import { useRootNavigation } from '@/features/navigation/hooks';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';
import { TokenHint } from './TokenHint';

interface Props {
  titleKey: TextKey;
  /** What becomes possible with coins. */
  textKey: TextKey;
}

/** For a wallet without coins, on pages that pay with them: leads to receiving some. */
export function NoCoinsView({ titleKey, textKey }: Props) {
  const { t } = useTranslation();
  const navigation = useRootNavigation();
  return (
    <View style={styles.centre}>
      <EmptyState
        icon="wallet-minimal"
        title={t(titleKey)}
        description={t(textKey)}
        buttonText={t('wallet_btn_receive')}
        onPress={() => navigation.navigate('RECEIVE_SELECT_COIN')}
      />
      <TokenHint />
    </View>
  );
}

const styles = StyleSheet.create({ centre: { flex: 1, justifyContent: 'center' } });
