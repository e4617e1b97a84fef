const canvas = document.querySelector('canvas');
globalThis.pen = canvas.getContext('2d');

/** A fill that goes from one point to another, through colours at even distances. */
globalThis.fade = ([fromX, fromY, toX, toY], ...colours) => {
  const fill = pen.createLinearGradient(fromX, fromY, toX, toY);
  for (const [index, colour] of colours.entries()) fill.addColorStop(index / (colours.length - 1), colour);
  return fill;
};

/**
 * Plays what a page draws on its canvas, again and again. Opened with ?record in Chrome, the page offers one round of it
 * for download.
 */
globalThis.play = ({ name, seconds, bitsPerSecond, draw }) => {
  const began = performance.now();
  const frame = () => {
    draw(((performance.now() - began) / 1000) % seconds);
    requestAnimationFrame(frame);
  };
  frame();
  if (location.search !== '?record') return;

  const recorder = new MediaRecorder(canvas.captureStream(25), {
    mimeType: 'video/mp4;codecs=avc1.42E01E',
    videoBitsPerSecond: bitsPerSecond,
  });
  recorder.ondataavailable = ({ data }) => {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(data);
    link.download = name;
    link.textContent = name;
    document.body.append(link);
  };
  recorder.start();
  setTimeout(() => recorder.stop(), seconds * 1000);
};
