/*
 * Takes a screenshot of the element, has a separate page of the same browser context turn the PNG
 * into pixels, and decodes those outside the browser.
 */
import type { BrowserContext, Locator } from 'playwright-core';
import decodeQR from 'qr/decode.js';

/** Reads a QR code from a picture of it. */
export async function readQrCode(context: BrowserContext, code: Locator): Promise<string> {
  const picture = (await code.screenshot()).toString('base64');
  const page = await context.newPage();
  const { width, height, pixels } = await page.evaluate(async base64 => {
    const image = new Image();
    image.src = `data:image/png;base64,${base64}`;
    await image.decode();
    const canvas = new OffscreenCanvas(image.width, image.height);
    const drawing = canvas.getContext('2d');
    if (!drawing) throw new Error('This browser does not draw');
    drawing.drawImage(image, 0, 0);
    const { data } = drawing.getImageData(0, 0, image.width, image.height);
    // Four numbers per pixel (red, green, blue, alpha): 200 × 200 pixels give 160,000, sent as a
    // plain list and packed into bytes again outside.
    return { width: image.width, height: image.height, pixels: [...data] };
  }, picture);
  await page.close();
  return decodeQR({ width, height, data: Uint8Array.from(pixels) });
}
