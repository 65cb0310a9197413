/*
 * Centres the message for an address book without contacts on the page and leaves the action of
 * its button to the caller.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { EmptyState } from '@/ui/list/EmptyState';

export function EmptyContactAddressView({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <View style={styles.page}>
      <EmptyState
        icon="book-user"
        title={t('addressBook_title_hasNothing')}
        description={t('addressBook_des_hasNothing')}
        buttonText={t('addressBook_btn_add')}
        onPress={onPress}
      />
    </View>
  );
}

/**
 * Without flex the view would be only as high as its content, leaving no room to centre in.
 */
const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center' } });
