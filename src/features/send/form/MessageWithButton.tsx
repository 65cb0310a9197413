import { ContainedButton } from '@/ui/button/ContainedButton';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';

interface Props {
  message?: string;
  /** The message says why the button won't lead any further. */
  isObstacle?: boolean;
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

export function MessageWithButton({ message, isObstacle = false, disabled, loading, onPress }: Props) {
  return (
    <>
      {!!message && (
        <Text variant="support" color={isObstacle ? 'error' : 'text2'} style={{ textAlign: 'center' }}>
          {message}
        </Text>
      )}
      <ContainedButton
        textKey="btn_next"
        testId={CommonTestIds.cmm_btn_next_step}
        disabled={disabled}
        loading={loading}
        onClicked={onPress}
      />
    </>
  );
}
