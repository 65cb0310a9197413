/** Few desktop browsers can share. Otherwise the text is copied. */
export async function shareText(message: string): Promise<string> {
  if (!navigator.share) {
    await navigator.clipboard.writeText(message);
    return 'copied';
  }
  await navigator.share({ text: message });
  return 'sharedAction';
}
