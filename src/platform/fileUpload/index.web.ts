import type { UploadFile } from './uploadFile';

export type { UploadFile };

export async function toFormPart({ uri, type }: UploadFile): Promise<Blob> {
  return new Blob([await (await fetch(uri)).arrayBuffer()], { type });
}
