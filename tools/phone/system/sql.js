/** Stands around `sql-asm.js`, which needs a decoder and a console; the application gets neither from here. */
phone.sqlBegins = library => {
  class TextDecoder {
    decode(bytes) {
      let text = '';
      for (let at = 0; at < bytes.length; at += 4096) {
        text += String.fromCharCode(...bytes.subarray(at, at + 4096));
      }
      return decodeURIComponent(escape(text));
    }
  }
  const quiet = { log() {}, warn() {}, error: print };
  phone.sqlReady = library(TextDecoder, quiet)().then(sql => {
    phone.sql = sql;
  });
};
