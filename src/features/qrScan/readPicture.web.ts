/** Larger photos are scaled down, which makes decoding faster and just as reliable. */
const LONGEST_SIDE = 1200;

/** The text of the QR code in an image. Undefined if there is none. */
export async function readPicture(file: Blob): Promise<string | undefined> {
  const { default: decodeQR } = await import('qr/decode.js');
  try {
    const picture = await createImageBitmap(file);
    const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
    const width = Math.round(picture.width * scale);
    const height = Math.round(picture.height * scale);
    const drawing = new OffscreenCanvas(width, height).getContext('2d');
    if (!drawing) return undefined;
    // Transparent areas must be white for the decoder.
    drawing.fillStyle = '#ffffff';
    drawing.fillRect(0, 0, width, height);
    drawing.drawImage(picture, 0, 0, width, height);
    return decodeQR(drawing.getImageData(0, 0, width, height));
  } catch {
    return undefined;
  }
}
