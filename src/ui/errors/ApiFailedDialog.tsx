import PopoverSlidingPanel from './PopoverSlidingPanel';

interface Props {
  error?: unknown;
  onPress: () => void;
  /** A ready text in place of the usual one. */
  messageContent?: string;
}

/** Tells that the service could not be reached. */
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
