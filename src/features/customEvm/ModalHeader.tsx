import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { HelpButton } from '@/ui/icon/HelpButton';

interface Props {
  title: string;
  onPressClose: () => void;
  onPressRightBtn: () => void;
}

/** Of the sheets about networks: closes them, and explains what a network is. */
export function ModalHeader({ title, onPressClose, onPressRightBtn }: Props) {
  return (
    <BackHeader
      title={title}
      color="transparent"
      backBtnType={HeaderBtnType.close}
      onBackPressed={onPressClose}
      rightComponent={<HelpButton onPress={onPressRightBtn} />}
    />
  );
}
