/*
 * Renders the staking hook in small pages and checks what the user gets to see when a step is
 * refused or when one transaction must come before another. Each page passes a function to `run`
 * and renders the returned `element`, without which the alert would not appear. In the refusal
 * tests that function rejects, so nothing gets as far as signing. The approval test replaces
 * signing and sending with fixed results and goes through both rounds.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';
import { StakeAction } from '@/chains/wallet/stakeAction';
import { CoinType } from '@/coins/coinType.table';
import { SAMPLE_REQUESTS } from '@/features/sign/confirmation/gallery/requests';
import { api, closeResult, confirm, keys, prepareSigning, renderInApp } from '@/features/sign/testing';
import { GqlErrors } from '@/services/backend/gqlErrors';
import { ProviderName } from '@/services/staking/providers';
import { TextButton } from '@/ui/button/TextButton';
import { useStakingRun } from './useStakingRun';

/**
 * One spy serves all tests. The check that it wasn't called stands in the first test, before
 * others show a toast.
 */
const showToast = vi.hoisted(() => vi.fn());
vi.mock('@/ui/toast/useShowToast', () => ({ useShowToast: () => showToast }));

beforeAll(prepareSigning);

function Page({ partner, message }: { partner?: ProviderName; message: string }) {
  const { run, element } = useStakingRun(partner ? CoinType.BASE_USDC : CoinType.SOL, { partner });
  const refuse = () => Promise.reject(new GqlErrors([{ message }]));
  return (
    <>
      <TextButton text="Deposit" onClicked={() => void run(refuse)} />
      {element}
    </>
  );
}

test('why a vault refuses an order stays in sight until it was read', async () => {
  const message = 'Deposits open on Monday';
  renderInApp(<Page partner={ProviderName.Gauntlet} message={message} />);
  fireEvent.click(screen.getByText('Deposit'));
  await screen.findByText(message);
  fireEvent.click(screen.getByText('Got it'));
  await waitFor(() => expect(screen.queryByText(message)).toBeNull());
  expect(showToast).not.toHaveBeenCalled();
});

// The first case has the same partner as the test above and differs only in its message, so the
// text of the error decides between alert and toast.
test.each([
  ['a vault whose service wasn’t reached', ProviderName.Gauntlet, 'Gateway timeout'],
  ['validators', undefined, 'Deposits open on Monday'],
])('%s: a toast says that nothing was sent', async (_, partner, message) => {
  renderInApp(<Page partner={partner} message={message} />);
  fireEvent.click(screen.getByText('Deposit'));
  // `waitFor` gives up after a second by default, which may be too short here.
  await waitFor(() => expect(showToast).toHaveBeenCalledWith(expect.stringMatching(/Nothing was sent/)), {
    timeout: 9000,
  });
  expect(screen.queryByText(message)).toBeNull();
});

function Lending({ actions }: { actions: StakeAction[] }) {
  const { run, element } = useStakingRun(CoinType.ETH_USDC);
  const { rawData } = SAMPLE_REQUESTS.Ether;
  // Each call takes one action off the array: the first gives `Approving`, the second, after the
  // approval was sent, `Staking`.
  const next = () => ({ action: actions.shift() ?? StakeAction.Staking, rawData });
  return (
    <>
      <TextButton text="Lend" onClicked={() => void run(next)} />
      {element}
    </>
  );
}

test('after an approval, the result’s button says that something follows', async () => {
  vi.spyOn(keys, 'signData').mockResolvedValue('0xsigned');
  vi.spyOn(api, 'sendTransaction').mockResolvedValue('0x1');
  renderInApp(<Lending actions={[StakeAction.Approving, StakeAction.Staking]} />);
  fireEvent.click(screen.getByText('Lend'));
  for (const text of ['Next', 'Done']) {
    await confirm();
    await waitFor(() => expect(screen.getAllByTestId('tx_send_done_btn').at(-1)?.textContent).toBe(text));
    await closeResult();
  }
});
