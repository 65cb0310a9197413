/*
 * Shows the title bar with a help button, which opens the instruction modal only below
 * WalletConnectInstructionModalProvider, because the context's default does nothing.
 */
import { BaseHeader } from '@/ui/header/BaseHeader';
import { HelpButton } from '@/ui/icon/HelpButton';
import { textStyle } from '@/ui/theme/scale';
import { useWalletConnectInstructionModalState } from './WalletConnectInstructionModal';

export function WalletConnectHeader() {
  const { showModal } = useWalletConnectInstructionModalState();
  return (
    <BaseHeader
      title="WalletConnect"
      titleStyle={textStyle.heading}
      color="background"
      rightComponent={<HelpButton onPress={showModal} />}
    />
  );
}
