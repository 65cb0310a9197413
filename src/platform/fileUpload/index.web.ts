/*
 * Copies an upload's bytes into a Blob of its own type, fetching only what the cache files lack.
 */
import { findCacheFile } from '@/platform/cacheFiles/index.web';
import type { UploadFile } from './uploadFile';

export type { UploadFile };

export async function toFormPart({ uri, type }: UploadFile): Promise<Blob> {
  const content = findCacheFile(uri) ?? (await fetch(uri));
  return new Blob([await content.arrayBuffer()], { type });
}
