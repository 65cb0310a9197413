import type { UploadFile } from './uploadFile';

export type { UploadFile };

/** Phones read the file while the form is sent. */
export const toFormPart = async (file: UploadFile): Promise<Blob> => file as unknown as Blob;
