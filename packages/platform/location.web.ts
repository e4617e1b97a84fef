import type { Position } from './location';

export type { Position };

export const currentPosition = (): Promise<Position> =>
  new Promise((resolve, reject) => {
    const options = { enableHighAccuracy: true, timeout: 20_000 };
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ latitude, longitude }),
      ({ message }) => reject(new Error(message)),
      options,
    );
  });
