/*
 * Offers two ways to restore a wallet, with a recovery phrase or by secure recovery, as a
 * ChoicePage whose selection the parent owns.
 */
import { RecoveryMethod } from '@/state/setup';
import { ChoicePage } from './ChoicePage';

interface Props {
  recoveryMethod: RecoveryMethod | undefined;
  onSelectRecoveryMethod: (method: RecoveryMethod) => void;
  onPressConfirm: () => void;
  onPressBack: () => void;
}

/**
 * RecoveryMethod also has WithPassword. It has no option here, so the parent doesn't receive it
 * from this page.
 */
export const SetupUvoSelectRecoveryMethodView = (props: Props) => (
  <ChoicePage
    {...props}
    titleKey="bt_empty_wallet_recover_wallet_str"
    descKey="basicRecovery_des"
    chosen={props.recoveryMethod}
    onChoose={props.onSelectRecoveryMethod}
    options={[
      {
        key: RecoveryMethod.WithMnemonic,
        titleKey: 'basicRecovery_con_title_1_simpleRecovery',
        descKey: 'basicRecovery_con_des_1',
      },
      {
        key: RecoveryMethod.WithSecureRecovery,
        titleKey: 'basicRecovery_con_title_2_advanceRecovery',
        descKey: 'basicRecovery_con_des_2',
      },
    ]}
  />
);
