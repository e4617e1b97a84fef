const canvas = document.querySelector('canvas');
globalThis.pen = canvas.getContext('2d');

/** A fill that goes from one point to another, through colours at even distances. */
globalThis.fade = ([fromX, fromY, toX, toY], ...colours) => {
  const fill = pen.createLinearGradient(fromX, fromY, toX, toY);
  for (const [index, colour] of colours.entries()) fill.addColorStop(index / (colours.length - 1), colour);
  return fill;
};

/** A plucked string, `from` seconds on, which dies away within `length`. A low and short one knocks like wood. */
globalThis.pluck = (room, ears, { pitch, from, loudness, length }) => {
  const begins = room.currentTime + from;
  const string = new OscillatorNode(room, { type: 'triangle', frequency: pitch });
  const fading = new GainNode(room, { gain: 0 });
  fading.gain.setValueAtTime(loudness, begins);
  fading.gain.exponentialRampToValueAtTime(0.001, begins + length);
  string.connect(fading).connect(ears);
  string.start(begins);
  string.stop(begins + length);
};

/**
 * Plays what a page draws on its canvas, again and again. Opened with ?record in Chrome, the page offers one round of it
 * for download, and its first picture. `sound` is told once, as the recording begins, where to play what is heard with
 * it.
 */
globalThis.play = ({ name, seconds, bitsPerSecond, draw, sound }) => {
  const began = performance.now();
  const frame = () => {
    draw(((performance.now() - began) / 1000) % seconds);
    requestAnimationFrame(frame);
  };
  frame();
  if (location.search !== '?record') return;

  const film = canvas.captureStream(25);
  if (sound) {
    const ears = new AudioContext().createMediaStreamDestination();
    sound(ears.context, ears);
    film.addTrack(ears.stream.getAudioTracks()[0]);
  }
  const recorder = new MediaRecorder(film, {
    mimeType: `video/mp4;codecs=avc1.42E01E${sound ? ',opus' : ''}`,
    videoBitsPerSecond: bitsPerSecond,
  });
  const offer = (data, file) => {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(data);
    link.download = file;
    link.textContent = file;
    document.body.append(link);
  };
  draw(0);
  canvas.toBlob((picture) => offer(picture, name.replace('.mp4', '.jpg')), 'image/jpeg', 0.8);
  recorder.ondataavailable = ({ data }) => offer(data, name);
  recorder.start();
  setTimeout(() => recorder.stop(), seconds * 1000);
};
