/*
 * Drives useMemoUseCase by itself, with the clipboard replaced by a spy, through the three ways a
 * memo gets in: typed with onChangeMemo, pasted with onPasteMemo, or set whole with setWholeMemo.
 * Each test renders a new hook, which starts with an empty memo that counts as whole, and reads
 * result.current again after every act, since each render returns a new object. Pastes are awaited
 * in an async act, because the clipboard answers with a promise and the memo only changes after
 * that.
 */
import { act, renderHook } from '@testing-library/react';
import * as Clipboard from 'expo-clipboard';
import { expect, test, vi } from 'vitest';
import { CoinType } from '@/coins/coinType.table';
import { useMemoUseCase } from './useMemoUseCase';

/**
 * Used by the cases where a memo is copied together with its address and has to be told apart from
 * it, whichever of the two comes first.
 */
const EXCHANGE = 'UQCD39VS5jcptHL8vMjEXrzGaRcCVYto7HUn4bpAOg8xqEBI';

test.each([
  [CoinType.XRP, '4021', true],
  [CoinType.XRP, 'four', false],
  // This chain has no rule for memos, which must not crash the form.
  [CoinType.BNB, 'x', true],
])('%s: a memo of "%s" is valid: %s', (coinType, memo, isValid) => {
  const { result } = renderHook(() => useMemoUseCase(coinType));
  act(() => result.current.onChangeMemo(memo));
  expect(result.current.isMemoValid).toBe(isValid);
});

// The four texts have a line break, a space with a zero-width space, a byte order mark, and Arabic
// digits. All must end up as 4021.
test.each(['4021\n', ' 4021\u200b', '\ufeff4021', '٤٠٢١'])(
  'a double tap pastes a memo once, and the exchange gets it without invisible characters, in plain digits: %j',
  async text => {
    vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
    const { result } = renderHook(() => useMemoUseCase(CoinType.XRP));
    await act(async () => {
      // Both taps come before the clipboard has answered. The field must then hold 4021, not
      // 40214021.
      result.current.onPasteMemo();
      result.current.onPasteMemo();
    });
    expect(result.current.memo).toBe('4021');
    // The field isn't empty here, so the hook keeps the text exactly as entered. Only trimmedMemo
    // is cleaned, and the validity is judged by that one.
    act(() => result.current.onChangeMemo(text));
    expect(result.current).toMatchObject({ memo: text, trimmedMemo: '4021', isMemoValid: true });
  },
);

// The columns are the title, the memo set as whole, the texts typed after it, the clipboard, and
// the result. Typing 12 into an empty field makes a memo that isn't whole, so pasting 34 gives
// 1234. After 107, a pasted 107845932 starts with what is there and replaces it.
test.each([
  ['the rest of a typed one is added', '', ['12'], '34', '1234'],
  ['all of a typed one isn’t added', '', ['107'], '107845932', '107845932'],
  ['blanks change nothing', '', ['12'], ' \n\u200b', '12'],
  ['another one takes the place of a whole one', '4021', [], '107', '107'],
  ['that holds for a corrected one, too', '4021', ['402', '4022'], '107', '107'],
  ['what is typed anew is typed', '4021', ['', '1', '12'], '34', '1234'],
  ['one with a label is whole, so it isn’t added', '', ['4'], 'Memo: 107', '107'],
  ['nor is another one added to it', '', ['Memo: 107'], '4021', '4021'],
])('a pasted memo: %s', async (_, whole, typed, text, expected) => {
  vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
  const { result } = renderHook(() => useMemoUseCase(CoinType.XRP));
  // An empty string is a text, too, so it empties the field. Only undefined would keep the last
  // memo.
  act(() => result.current.setWholeMemo(whole));
  // Each entry is the full text of the field after a change, not the letter that was added. An
  // empty one ends the wholeness of the memo before it, as the next text is typed into an empty
  // field.
  for (const entered of typed) act(() => result.current.onChangeMemo(entered));
  await act(async () => result.current.onPasteMemo());
  expect(result.current.memo).toBe(expected);
});

test('what is pasted after another paste takes its place', async () => {
  const { result } = renderHook(() => useMemoUseCase(CoinType.XRP));
  for (const [at, text] of ['107', '4021'].entries()) {
    vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
    // The clock reads 1,000,000 and then 2,000,000 ms, so that the second paste is far from the
    // first and doesn't pass for a double tap.
    vi.spyOn(Date, 'now').mockReturnValue((at + 1) * 1e6);
    await act(async () => result.current.onPasteMemo());
  }
  // Restored before the check, so that a failing one can't leave the clock standing still for the
  // tests that follow.
  vi.spyOn(Date, 'now').mockRestore();
  expect(result.current.memo).toBe('4021');
});

// A label goes only if what remains is clearly one code. Otherwise the whole text stays as it was
// copied, as with "memo 107 and 108".
test.each([
  ['Memo: 107845932', '107845932'],
  ['memo 107', '107'],
  ['\u200eMemo / Destination Tag：107 \n', '107'],
  ['Memo:\n1f3a', '1f3a'],
  ['Mémo : ٤٠٢١', '4021'],
  ['备注（Memo）：107', '107'],
  ['رمز Memo: 107', '107'],
  ['Memo ID (required): 107', '107'],
  ['Memo (required)\n107', '107'],
  // Copied with its address.
  [`107845932\nAddress: ${EXCHANGE}`, '107845932'],
  [`Memo: 107845932\nAddress: ${EXCHANGE}`, '107845932'],
  [`Memo: 1f3a Deposit address:${EXCHANGE}`, '1f3a'],
  [`Network: TON 2\n${EXCHANGE}\n\nMemo (required)\n1f3a\nAt least 0.01 TON`, '1f3a'],
  [`${EXCHANGE}\r\n107845932\r\n`, '107845932'],
  [`Address: ${EXCHANGE}\nTON memo: 107845932`, '107845932'],
  [`Address: ${EXCHANGE} (Memo: 107845932)`, '107845932'],
  [`Memo: ABCDEF\nAddress: ${EXCHANGE}`, 'ABCDEF'],
  [`Memo: required\n${EXCHANGE}\n107845932`, '107845932'],
  // What of it is the memo isn't certain.
  [`${EXCHANGE}\n107845932\n500`, `${EXCHANGE}\n107845932\n500`],
  [`=:TON.TON:${EXCHANGE}:107`, `=:TON.TON:${EXCHANGE}:107`],
  // Notes to people, and codes.
  ['Tag 15', 'Tag 15'],
  ['Miete Tag 150', 'Miete Tag 150'],
  ['price tag: 20', 'price tag: 20'],
  ['Memo: thanks', 'Memo: thanks'],
  ['Memo/INV 20260131', 'Memo/INV 20260131'],
  ['memo 107 and 108', 'memo 107 and 108'],
  ['memo107845932', 'memo107845932'],
  ['tags: 107', 'tags: 107'],
  ['order:107', 'order:107'],
])('%j is pasted as the memo %j, by the button and by the phone’s menu', async (text, expected) => {
  vi.spyOn(Clipboard, 'getStringAsync').mockResolvedValue(text);
  const { result } = renderHook(() => useMemoUseCase(CoinType.TON));
  act(() => result.current.onChangeMemo(text));
  expect(result.current.trimmedMemo).toBe(expected);
  // Without this, the paste wouldn't start from an empty field as the change above did.
  act(() => result.current.clearMemo());
  await act(async () => result.current.onPasteMemo());
  expect(result.current.memo).toBe(expected);
});

test('a label that is typed or comes with the address stays', () => {
  const { result } = renderHook(() => useMemoUseCase(CoinType.TON));
  // The first text, "Memo ", has no number yet and stays. From then on the field isn't empty, so
  // no label is looked for.
  for (const typed of ['Memo ', 'Memo 1', 'Memo 107']) act(() => result.current.onChangeMemo(typed));
  expect(result.current.memo).toBe('Memo 107');
  act(() => result.current.setWholeMemo('Memo: 107'));
  expect(result.current.memo).toBe('Memo: 107');
});
