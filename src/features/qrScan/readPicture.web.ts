/** Scales photographs down: the decoder is faster, and finds codes as well. */
const LONGEST_SIDE = 1200;

/** The text of the code in a picture; nothing where there is none. */
export async function readPicture(file: Blob): Promise<string | undefined> {
  const { default: decodeQR } = await import('qr/decode.js');
  try {
    const picture = await createImageBitmap(file);
    const scale = Math.min(1, LONGEST_SIDE / Math.max(picture.width, picture.height));
    const width = Math.round(picture.width * scale);
    const height = Math.round(picture.height * scale);
    const drawing = new OffscreenCanvas(width, height).getContext('2d');
    if (!drawing) return undefined;
    // What is transparent in a picture is white on paper.
    drawing.fillStyle = '#ffffff';
    drawing.fillRect(0, 0, width, height);
    drawing.drawImage(picture, 0, 0, width, height);
    return decodeQR(drawing.getImageData(0, 0, width, height));
  } catch {
    return undefined;
  }
}
