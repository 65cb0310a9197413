/** Pages that ask for the camera or for files, and show whether they got them. */
import { pageOf } from './page';

/**
 * The chosen file stays in the browser: the handler only writes its name and size into the output,
 * or "Nothing chosen" when the selection is emptied.
 */
const upload = (site: string, title: string) =>
  pageOf(site, '/upload', {
    title,
    body: `<h1>${title}</h1>
<input type="file" onchange="document.querySelector('output').value = this.files[0] ? this.files[0].name + ', ' + this.files[0].size + ' bytes' : 'Nothing chosen'">
<output>Nothing chosen</output>`,
  });

/**
 * Success and refusal of the camera are separate callbacks of one promise. A refusal shows the
 * error's name, so the page makes visible which way the request ended.
 */
export const cameraAndFileRoutes = [
  pageOf('webcam', '/', {
    title: 'Try your camera',
    body: `<h1>Try your camera</h1>
<button onclick="navigator.mediaDevices.getUserMedia({ video: true }).then(stream => { const video = document.querySelector('video'); video.srcObject = stream; document.querySelector('output').value = 'The camera works'; }, error => { document.querySelector('output').value = error.name; })">Start</button>
<output></output>
<video autoplay playsinline muted style="width: 100%"></video>`,
  }),
  upload('drive', 'Keep a file'),
  upload('share', 'Share a file'),
];
