import PopoverSlidingPanel from './PopoverSlidingPanel';

interface Props {
  error?: unknown;
  onPress: () => void;
  /** Shown instead of the standard message. */
  messageContent?: string;
}

/** Says that the service couldn't be reached. */
export function ApiFailedDialog({ error, onPress, messageContent }: Props) {
  if (!error) return null;
  return (
    <PopoverSlidingPanel
      title="ct_X_con_title_apiFaild"
      message={messageContent ? undefined : 'ct_X_con_des_apiFaild'}
      messageContent={messageContent}
      buttonText="cmm_gotIt"
      onClick={onPress}
    />
  );
}
