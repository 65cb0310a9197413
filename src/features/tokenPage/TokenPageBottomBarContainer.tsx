/*
 * Connects the bottom bar to the token page's context, so it must be rendered inside
 * `TokenPageProvider`; the context supplies both the handlers and what `variantOf` needs.
 */
import { TokenPageBottomBar, variantOf } from './TokenPageBottomBar';
import { useTokenPageContext } from './tokenPageContext';

export function TokenPageBottomBarContainer() {
  const context = useTokenPageContext();
  const { onPressSend, onPressReceive, onPressExchange, showActionButtonsPanelModal } = context;
  return (
    <TokenPageBottomBar
      variant={variantOf(context)}
      onPressSend={onPressSend}
      onPressReceive={onPressReceive}
      onPressExchange={onPressExchange}
      onPressMore={showActionButtonsPanelModal}
    />
  );
}
