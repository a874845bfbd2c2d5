import type { position as contract } from "./position";
import { positionOptions } from "./positionOptions";

export const position: typeof contract = {
  read: () =>
    new Promise((resolve) => {
      if (!navigator.geolocation) return resolve(undefined);
      navigator.geolocation.getCurrentPosition(
        ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
        () => resolve(undefined),
        positionOptions,
      );
    }),
};
