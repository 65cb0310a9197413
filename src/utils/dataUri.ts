import { base64 } from '@scure/base';

const BASE64 = /;base64$/i;

/** What stands before the first comma of a data URI, and after it. */
function split(uri: string): [type: string, content: string] {
  const comma = uri.indexOf(',');
  return [uri.slice(0, comma), uri.slice(comma + 1)];
}

/** Many pictures have a bare per cent sign, as in `width="100%"`, which nothing can decode. */
function decodePercents(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** The text in a data URI. Throws if its base64 is invalid. */
export function readDataText(uri: string): string {
  const [type, content] = split(uri);
  const text = decodePercents(content);
  return BASE64.test(type) ? new TextDecoder().decode(base64.decode(text)) : text;
}

/** The same URI in base64. Android's images take every data URI for one. Other URIs stay as they are. */
export function toBase64Uri(uri: string): string {
  if (!/^data:/i.test(uri)) return uri;
  const [type] = split(uri);
  if (BASE64.test(type)) return uri;
  const [mime] = type.split(';');
  return `${mime};base64,${base64.encode(new TextEncoder().encode(readDataText(uri)))}`;
}
