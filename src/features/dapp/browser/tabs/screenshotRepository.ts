/** One picture of each tab, as it was when the person left it. */
import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { base64 } from '@scure/base';
import { files } from '@/platform/files';
import type { CaptureView } from '@/platform/viewCapture/viewCapture';
import { SCREENSHOTS } from '@/state/browser';
import { lazy } from '@/utils/singleton';

const pathOf = (id: string) =>
  `${SCREENSHOTS}/screenshot_base64_${bytesToHex(keccak_256(utf8ToBytes(id)))}.txt`;

/** None of its operations throws: a missing screenshot is no reason to stop. */
export class ScreenshotRepository {
  /** The path, or an empty text. */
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

  /** A data URI, or an empty text. */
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

  /** True once there is no such file. */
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
