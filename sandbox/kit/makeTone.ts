const SAMPLE_RATE = 8000;

/** A quiet tone of this many seconds, so that nobody needs sound files. */
export function makeToneFile(seconds: number, frequency = 220): Blob {
  const length = Math.round(seconds * SAMPLE_RATE);
  const file = new DataView(new ArrayBuffer(44 + length));
  const writeText = (offset: number, text: string) => {
    for (let index = 0; index < text.length; index += 1) {
      file.setUint8(offset + index, text.charCodeAt(index));
    }
  };

  writeText(0, 'RIFF');
  file.setUint32(4, 36 + length, true);
  writeText(8, 'WAVEfmt ');
  file.setUint32(16, 16, true);
  file.setUint16(20, 1, true); // plain samples
  file.setUint16(22, 1, true); // one channel
  file.setUint32(24, SAMPLE_RATE, true);
  file.setUint32(28, SAMPLE_RATE, true);
  file.setUint16(32, 1, true);
  file.setUint16(34, 8, true);
  writeText(36, 'data');
  file.setUint32(40, length, true);
  for (let index = 0; index < length; index += 1) {
    const wave = Math.sin((2 * Math.PI * frequency * index) / SAMPLE_RATE);
    file.setUint8(44 + index, 128 + Math.round(12 * wave));
  }
  return new Blob([file], { type: 'audio/wav' });
}

/** The address of such a tone, within the page that asked for it. */
export function makeTone(seconds: number, frequency?: number): string {
  return URL.createObjectURL(makeToneFile(seconds, frequency));
}
