/*
 * Lets the user type or paste a text and has it signed with one address, which the route names by
 * coin and index. Pressing confirm only builds a request and puts it into state; the modal
 * rendered beside the form reacts to that state and runs the signing. When the modal reports the
 * end, the request is cleared, and the screen is left only if a signature was made. The typed text
 * lives here and not in the modal, so it outlasts a cancelled attempt.
 */
import { useState } from 'react';
import { TextInput, useWindowDimensions, View } from 'react-native';
import type { RawData } from '@/chains/wallet/rawData';
import { useRootNavigation, useRouteParams } from '@/features/navigation/hooks';
import { AddressDropDownView } from '@/features/receive/AddressDropDownView';
import { paste } from '@/platform/clipboard';
import { CoinUtils } from '@/services/coins/coinUtils';
import { useOneWalletByFilter } from '@/services/wallets/walletHooks';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { FormPage } from '@/ui/form/FormPage';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { HelpButton } from '@/ui/icon/HelpButton';
import { Icon } from '@/ui/icon/Icon';
import { FieldTitle } from '@/ui/input/FieldTitle';
import { CommonModal, useCommonModalRef } from '@/ui/modal/CommonModal';
import { naturalAlign } from '@/ui/text/naturalAlign';
import { Text } from '@/ui/text/Text';
import { noOutline } from '@/ui/theme/noOutline';
import { corner, edge, face, height, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { Touchable } from '@/ui/touchable/Touchable';
import { SignMessageTxModal } from './SignMessageTxModal';
import { mapRawData } from './signMessageRequest';

/** Relative to the window, from a design that is 896 points high. */
const INPUT_HEIGHT = 368 / 896;

/** Signs a text with an address, which proves that the address belongs to the user. */
export function SignMessageScreen() {
  const { t } = useTranslation();
  const styles = useStyles();
  const { colors } = useTheme();
  // Read through the hook, so the input is resized when the window changes. At a height of 896 it
  // gets 368 points, at 700 about 287.
  const window = useWindowDimensions();
  const navigation = useRootNavigation();
  const { mainCoinType, addressIndex } = useRouteParams('SIGN_MESSAGE');
  const wallet = useOneWalletByFilter({ coinType: mainCoinType, includeAllAddresses: true });
  // Matched by the `index` field and not by the position in the array. While there is no wallet or
  // no match, both values are empty strings, and `sign` refuses the empty address.
  const { address = '', label = '' } = wallet?.addresses.find(({ index }) => index === addressIndex) ?? {};
  const [message, setMessage] = useState('');
  // Undefined while no signing is open; the modal renders nothing then.
  const [rawData, setRawData] = useState<RawData>();
  const helpRef = useCommonModalRef();

  // Doesn't wait for a signature: it stores the request, and the outcome arrives later through the
  // modal's `onFlowEnd`.
  const sign = () => {
    // Empty means that the lookup above found no address. Stopping here keeps a request without
    // one from being built.
    if (!address) throw new Error('SignMessageScreen.showTxModal: defaultAddress not found');
    // The confirm button is disabled by the same test. Only the empty string is refused: a single
    // space counts as a text and is signed as it is, since nothing trims it.
    if (!message) throw new Error('SignMessageScreen.showTxModal: signingMessage not found');
    // A new object each time, since the flow starts with each new object.
    setRawData(mapRawData({ mainCoinType, message, address, index: addressIndex }));
  };

  // The modal stays in the tree all the time and is steered by `rawData` alone, so opening it
  // needs no ref or visibility flag, unlike the help dialog.
  return (
    <>
      <FormPage
        title={t('signMessage_title')}
        onBackPressed={navigation.goBack}
        headerEnd={
          <HelpButton
            onPress={() =>
              helpRef.current?.showModal({
                title: t('signMessageDescription_title'),
                content: t('signMessageDescription_con'),
              })
            }
          />
        }
        style={styles.form}
        foot={
          <ContainedButton
            textKey="cmm_confirm"
            height={height.button}
            testId="sign_message_confirm"
            disabled={!message}
            onClicked={sign}
          />
        }
      >
        <View style={styles.field}>
          <FieldTitle title={t('signMessage_con_title_address')} />
          <AddressDropDownView
            addressItem={{ address, label: CoinUtils.getAddressName(mainCoinType, label) }}
            disableAddressDropDown
            onPress={() => {}}
            style={styles.address}
          />
        </View>
        <View style={styles.field}>
          <FieldTitle title={t('signMessage_con_title_data')} isNamedByField>
            <Touchable style={styles.paste} hitSlop={14} onPress={() => void paste(setMessage)}>
              <Icon name="copy" size={16} color="highlight" />
              <Text variant="supportStrong" color="highlight">
                {t('cmm_pasteText')}
              </Text>
            </Touchable>
          </FieldTitle>
          <TextInput
            style={[styles.input, naturalAlign(), { height: window.height * INPUT_HEIGHT }]}
            value={message}
            onChangeText={setMessage}
            placeholder={t('signMessage_con_detail_enterDate')}
            placeholderTextColor={colors.text4}
            selectionColor={colors.highlight}
            allowFontScaling={false}
            multiline
            returnKeyType="done"
            submitBehavior="blurAndSubmit"
            aria-label={t('signMessage_con_title_data')}
            testID="sign_message_input"
          />
        </View>
      </FormPage>
      <CommonModal modalRef={helpRef} />
      <SignMessageTxModal
        coinType={mainCoinType}
        rawData={rawData}
        onFlowEnd={isSigned => {
          // Has to happen for every outcome. The modal then renders nothing, so its signing
          // container is unmounted, and the next press mounts a new one for the new request.
          setRawData(undefined);
          // After a cancel or an error the user stays here with the text still filled in and can
          // try again. True arrives only once the shown signature has been closed.
          if (isSigned) navigation.goBack();
        }}
      />
    </>
  );
}

/**
 * On Android a multiline input centres its text vertically unless `textAlignVertical` is set to
 * the top.
 */
const useStyles = makeStyles(({ colors }) => ({
  form: { gap: space.l, padding: edge.card },
  field: { gap: space.xs },
  address: { alignSelf: 'flex-start' },
  paste: { flexDirection: 'row', alignItems: 'center', gap: space.xxs },
  input: {
    ...face.regular,
    padding: space.m,
    fontSize: 15,
    lineHeight: 22,
    textAlignVertical: 'top',
    color: colors.text1,
    backgroundColor: colors.surface,
    borderRadius: corner.card,
    ...noOutline,
  },
}));
