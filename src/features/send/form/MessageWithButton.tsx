import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';
import { edge, space } from '@/ui/theme/scale';

interface Props {
  message?: string;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

export function MessageWithButton({ message, disabled, loading, onPress }: Props) {
  return (
    <View style={styles.foot}>
      {!!message && (
        <Text variant="support" color="text2" style={styles.message}>
          {message}
        </Text>
      )}
      <ContainedButton
        textKey="btn_next"
        testId={CommonTestIds.cmm_btn_next_step}
        shape="rectangle"
        size="large"
        height={54}
        disabled={disabled}
        loading={loading}
        onClicked={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  foot: { gap: space.s, paddingHorizontal: edge.card, paddingVertical: space.m },
  message: { textAlign: 'center' },
});
