/*
 * Collects the details of a custom network, has them checked and stores the result. One table
 * describes the fields, and both the inputs and the test for completeness are derived from it.
 * Saving goes through `checkNetworkForm`, which yields either a fault, shown at its field, or the
 * network to store; after that the event is tracked and `onSaved` gets the coin type. While the
 * check runs, the inputs are disabled.
 */
import { useState } from 'react';
import { Keyboard, type TextInputProps, View } from 'react-native';
import { getCustomEvmCoinTypeByChainId } from '@/coins/coinType';
import type { CoinType } from '@/coins/coinType.table';
import { CustomEvmActionType, trackAddOrEditCustomEvmEvent } from '@/services/coins/customEvmEvents';
import { getCustomEvmService } from '@/services/coins/customEvmService';
import type { CustomEvm } from '@/state/customEvm';
import { useCurrentRoute } from '@/state/route';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormScroll } from '@/ui/form/FormPage';
import type { TextKey } from '@/ui/i18n/translations';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { TextField } from '@/ui/input/TextField';
import { WarningCard } from '@/ui/status/WarningCard';
import { edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { useTask } from '@/utils/hooks/useTask';
import { checkNetworkForm, type FormFault, type NetworkField, toNetworkForm } from './networkForm';

interface Field {
  labelKey: TextKey;
  isOptional?: boolean;
  /**
   * Spread over the defaults of the text field, so it wins: the symbol is typed in capitals
   * although `autoCapitalize` is "none" for the rest.
   */
  input?: TextInputProps;
}

const URL_INPUT: TextInputProps = { inputMode: 'url', placeholder: 'https://' };

const FIELDS: Record<NetworkField, Field> = {
  networkName: { labelKey: 'networkName_title' },
  rpcUrl: { labelKey: 'rpcUrl_title', input: URL_INPUT },
  chainId: { labelKey: 'chainID_title' },
  symbol: { labelKey: 'symbol_title', input: { autoCapitalize: 'characters', placeholder: 'ETH' } },
  explorer: { labelKey: 'addNetwork_label_explorer', isOptional: true, input: URL_INPUT },
};

/**
 * Keeps the order of the table, which is therefore the order of the fields on the screen.
 */
const NAMES = Object.keys(FIELDS) as NetworkField[];

export interface AddCustomEvmViewProps {
  /** The network to edit. Undefined for a new one. */
  customEvm?: CustomEvm;
  onSaved: (coinType: CoinType) => void;
}

/** The form for a custom network. It only saves after the node has confirmed the chain ID. */
export function AddCustomEvmView({ customEvm: edited, onSaved }: AddCustomEvmViewProps) {
  const { t } = useTranslation();
  const styles = useStyles();
  const currentRouteName = useCurrentRoute()?.routeName;
  // Filled on the first render only. A later change of `customEvm` doesn't replace what has been
  // typed.
  const [form, setForm] = useState(() => toNetworkForm(edited));
  const [fault, setFault] = useState<FormFault>();
  const { loading: isChecking, fetch: check } = useTask(checkNetworkForm);
  // Spaces alone don't count, since they are trimmed to an empty string. Only the explorer may be
  // left empty; the other four fields are required.
  const isComplete = NAMES.every(name => FIELDS[name].isOptional || form[name].trim());

  const save = async () => {
    // Removes the fault of the last attempt, so that it isn't shown while the new check runs.
    setFault(undefined);
    Keyboard.dismiss();
    const checked = await check(form, !!edited);
    // Closing the form while the node is being checked cancels it.
    if (!checked) return;
    // Nothing has been stored at this point, and the form stays open with its text for another
    // try.
    if ('fault' in checked) return setFault(checked.fault);
    const { customEvm } = checked;
    // Stores the network that the check returned, not the raw text of the form.
    getCustomEvmService().createOrUpdate(customEvm);
    trackAddOrEditCustomEvmEvent({
      customEvm,
      currentRouteName,
      actionType: edited ? CustomEvmActionType.MANUAL_EDIT : CustomEvmActionType.MANUAL_ADD,
    });
    // The type is derived from the chain ID alone: 8453 gives "CustomEvm=8453". Renaming a network
    // or changing its node thus leaves its coin type as it was.
    onSaved(getCustomEvmCoinTypeByChainId(customEvm.chainId));
  };

  return (
    <>
      <FormScroll>
        <WarningCard text={t('addNetwork_des_trustNode')} />
        {NAMES.map(name => (
          <TextField
            key={name}
            autoCapitalize="none"
            autoCorrect={false}
            {...FIELDS[name].input}
            label={t(FIELDS[name].labelKey)}
            value={form[name]}
            onChangeText={text => {
              setForm({ ...form, [name]: text });
              // Typing clears only the fault of this very field. One at another field stays until
              // that is changed or the form is saved again.
              if (fault?.field === name) setFault(undefined);
            }}
            // A network with another chain ID would be a different network with its own coins.
            disabled={isChecking || (name === 'chainId' && !!edited)}
            error={fault?.field === name ? t(fault.textKey) : ''}
            testID={`network_${name}`}
          />
        ))}
      </FormScroll>
      <View style={styles.foot}>
        <ContainedButton
          text={t(edited ? 'editNetwork_btn_save' : 'addNetwork_btn_add')}
          disabled={!isComplete}
          loading={isChecking}
          onClicked={save}
          testId="network_save"
        />
      </View>
    </>
  );
}

const useStyles = makeStyles(() => ({
  foot: { padding: edge.card, paddingTop: space.xs },
}));
