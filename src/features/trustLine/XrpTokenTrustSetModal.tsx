/*
 * Leads a user from "this address can't hold the token" to a signed trust line. A page holds a
 * controller ref, which the container fills, and calls it with an address; the container checks
 * the stored state, then the network, and opens the modal if neither confirms the trust line.
 * Pressing the button closes the modal and hands the remembered address to the trust line hook,
 * which checks the XRP reserve and signs.
 */
import { type RefObject, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { acceptsToken } from '@/chains/ripple/tokenHolders';
import { getXrplTokenSymbol } from '@/chains/ripple/xrplUtils';
import type { AddressEntity } from '@/coins/addressEntity';
import type { CoinType } from '@/coins/coinType.table';
import type { ServiceType } from '@/features/sign/txTrackingData';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { useRootLoadingView } from '@/ui/loading/useRootLoadingView';
import { externalLinkRules } from '@/ui/markdown/linkRules';
import { MarkdownText } from '@/ui/markdown/MarkdownText';
import { titleOf } from '@/ui/markdown/titleOf';
import ModalView from '@/ui/modal/ModalView';
import { corner, face, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import { AbortedError } from '@/utils/polling';
import { LONGEST_COVER_MS, timeout } from '@/utils/timeout';
import { hasTrustLine } from './trustLine';
import { useXrplTrustSetTokenUseCase } from './useXrplTrustSetTokenUseCase';

interface ModalProps {
  visible: boolean;
  tokenSymbol: string;
  onPress: () => void;
  onClose: () => void;
}

/** Explains why an address can't hold a token yet, and how to change that. */
export function XrpTokenTrustSetModal({ visible, tokenSymbol, onPress, onClose }: ModalProps) {
  const styles = useStyles();
  const { colors } = useTheme();
  const { t } = useTranslation();
  // One translated text serves twice: as the modal's content and, through its title, as the
  // modal's label.
  const text = t('tokenPage_xrpToken_trustSet_modal_text', { tokenSymbol });
  return (
    <ModalView
      visible={visible}
      onBackdropPress={onClose}
      bottomSafeAreaColor={colors.surface}
      label={titleOf(text)}
    >
      <View style={styles.panel}>
        <MarkdownText
          markdownText={text}
          rules={externalLinkRules}
          style={{
            heading1: { ...face.medium, fontSize: 20, lineHeight: 28, color: colors.text1 },
            body: { ...face.regular, fontSize: 14, lineHeight: 20, color: colors.text2 },
            link: { ...face.regular, fontSize: 14, lineHeight: 20, color: colors.highlight },
          }}
        />
        <ContainedButton textKey="xtzReveal_btn_reveal" onClicked={onPress} />
      </View>
    </ModalView>
  );
}

interface TrustSetController {
  show: (addressEntity: AddressEntity) => void;
  /** Whether the address can receive the token. If not, the modal is shown. */
  canReceiveOrShow: (addressEntity: AddressEntity) => Promise<boolean>;
}

/**
 * The page creates the ref here and passes it to the container. Its value can be undefined, for
 * instance before the container has rendered, so callers must allow for that.
 */
export const useXrpTrustSetControllerRef = () => useVoidableRef<TrustSetController>();

interface Props {
  controllerRef: RefObject<TrustSetController | undefined>;
  coinType: CoinType;
  serviceType: ServiceType;
}

/** Adds a trust line for a token when a service needs it: the explanation, the signature and the result. */
export function XrpTokenTrustSetModalContainer({ controllerRef, coinType, serviceType }: Props) {
  const [visible, setVisible] = useState(false);
  // Remembers whose trust line the modal is about, because the button press comes later and
  // carries no address.
  const [addressEntity, setAddressEntity] = useState<AddressEntity>();
  // The empty address list turns off the hook's balance refresh on return to the foreground; here
  // the hook only signs.
  const { setTrustSet, element } = useXrplTrustSetTokenUseCase(coinType, [], serviceType);
  const { whileLoading } = useRootLoadingView();

  const show = (entity: AddressEntity) => {
    setAddressEntity(entity);
    setVisible(true);
  };
  // Resolves to false as soon as the modal is shown, without waiting for the user's decision. A
  // caller that wants to go on after the trust line is set has to ask again.
  const canReceiveOrShow = async (entity: AddressEntity): Promise<boolean> => {
    if (hasTrustLine(entity)) return true;
    try {
      // It may have been set a moment ago. What is stored follows the balance.
      const answer = timeout(acceptsToken(coinType, entity.address), LONGEST_COVER_MS);
      // A negative answer leaves the try block and reaches the modal, as does an error other than
      // an abort, so a silent network still gives the user a way forward.
      if (await whileLoading(answer)) return true;
    } catch (error) {
      // An aborted wait ends quietly: the answer is false and no modal opens.
      if (error instanceof AbortedError) return false;
    }
    show(entity);
    return false;
  };
  // Without a dependency list this runs after each render, so the ref holds functions that close
  // over the current coin type. A layout effect fills it before the page's ordinary effects run.
  useLayoutEffect(() => {
    controllerRef.current = { show, canReceiveOrShow };
  });

  // The modal closes before signing starts, so it doesn't cover the alert or the signing views in
  // `element`. The guard covers the initial state, in which no address has been given.
  const trust = () => {
    setVisible(false);
    if (addressEntity) void setTrustSet(addressEntity.address, true, addressEntity.index);
  };

  return (
    <>
      <XrpTokenTrustSetModal
        visible={visible}
        tokenSymbol={getXrplTokenSymbol(coinType)}
        onPress={trust}
        onClose={() => setVisible(false)}
      />
      {element}
    </>
  );
}

/**
 * The panel has the same surface colour as the safe area below it, so the two look like one sheet;
 * just the top corners are rounded.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: {
    gap: space.l,
    paddingHorizontal: space.l,
    paddingTop: space.xl,
    paddingBottom: space.m,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.surface,
  },
}));
