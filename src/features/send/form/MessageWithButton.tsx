/*
 * Shows an optional message above the button for the next step. With a link the message becomes a
 * hint to tap, without one it is centred text, and isObstacle gives either of them its error look.
 */
import type { ReceiveLink } from '@/features/sign/confirmation/funds/useReceiveLink';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { HintLink } from '@/ui/button/HintLink';
import { CommonTestIds } from '@/ui/testIds.table';
import { Text } from '@/ui/text/Text';

interface Props {
  /**
   * An empty string counts as no message, and then the link isn't shown either.
   */
  message?: string;
  /** The message says why the button won't lead any further. */
  isObstacle?: boolean;
  /** The way past it. */
  link?: ReceiveLink;
  /**
   * Independent of isObstacle: an error message alone doesn't block the button.
   */
  disabled: boolean;
  loading: boolean;
  onPress: () => void;
}

export function MessageWithButton({ message, isObstacle = false, link, disabled, loading, onPress }: Props) {
  return (
    <>
      {!!message &&
        (link ? (
          <HintLink {...link} text={message} testID="receive_fee_coin" isError={isObstacle} />
        ) : (
          <Text variant="support" color={isObstacle ? 'error' : 'text2'} style={{ textAlign: 'center' }}>
            {message}
          </Text>
        ))}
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
