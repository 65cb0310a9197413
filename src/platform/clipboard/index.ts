import { getStringAsync } from 'expo-clipboard';

/** Passes on the copied text. If there is none, or the user doesn't allow it, what is typed already stays. */
export async function paste(insert: (text: string) => void): Promise<void> {
  const text = await getStringAsync().catch(() => '');
  if (text) insert(text);
}
