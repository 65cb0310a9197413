import type { UploadFile } from './uploadFile';

export type { UploadFile };

/** A phone reads the file itself while it sends the form. */
export const toFormPart = async (file: UploadFile): Promise<Blob> => file as unknown as Blob;
