/** Stores one screenshot for each tab. */
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { files } from '@/platform/files';
import type { CaptureView } from '@/platform/viewCapture/viewCapture';
import { SCREENSHOTS } from '@/state/browser';
import { lazy } from '@/utils/singleton';

const pathOf = (id: string) =>
  `${SCREENSHOTS}/screenshot_base64_${bytesToHex(keccak_256(utf8ToBytes(id)))}.txt`;

/** Its methods never throw, because missing screenshots don't matter. */
export class ScreenshotRepository {
  /** Returns the path, or an empty string after an error. */
  async safeCaptureAndSave(captureView: CaptureView, id: string): Promise<string> {
    try {
      const picture = await captureView.capture();
      if (!picture) throw new Error('ScreenshotRepository.captureAndSave >>> failed to capture screenshot.');
      const path = pathOf(id);
      await files.write(path, base64.decode(picture.replace(/^data:image\/[^,]*,/, '')));
      console.log('ScreenshotRepository.captureAndSave >>> image saved to:', path);
      return path;
    } catch (error) {
      console.log('ScreenshotRepository.captureAndSave: >>> error:', error);
      return '';
    }
  }

  /** Returns a data URI, or an empty string after an error. */
  async safeCheckAndReadFile(path: string): Promise<string> {
    try {
      const exists = await files.exists(path);
      console.log('ScreenshotRepository.checkAndReadFile >>> exists:', exists);
      if (!exists) {
        console.log('ScreenshotRepository.checkAndReadFile: >>> file not found:', path);
        return '';
      }
      const dataUri = `data:image/jpeg;base64,${base64.encode(await files.read(path))}`;
      console.log('ScreenshotRepository.checkAndReadFile: >>> dataUri length:', dataUri.length);
      return dataUri;
    } catch (error) {
      console.log('ScreenshotRepository.checkAndReadFile: >>> error:', error);
      return '';
    }
  }

  /** Returns whether the file is gone. */
  async safeDeleteFile(path: string): Promise<boolean> {
    try {
      if (!(await files.exists(path))) return true;
      await files.remove(path);
      console.log('ScreenshotRepository.deleteFile: >>> file deleted:', path);
      return true;
    } catch (error) {
      console.log('ScreenshotRepository.deleteFile: >>> error:', error);
      return false;
    }
  }
}

export const getScreenshotRepository = lazy(() => new ScreenshotRepository());
