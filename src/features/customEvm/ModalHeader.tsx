import { BackHeader } from '@/ui/header/BackHeader';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { HelpButton } from '@/ui/icon/HelpButton';

interface Props {
  title: string;
  onPressClose: () => void;
  onPressRightBtn: () => void;
}

/** The header of the network sheets, with buttons to close them and for help. */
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
