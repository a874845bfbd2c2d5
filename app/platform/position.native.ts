import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from "expo-location";
import type { position as contract } from "./position";
import { positionOptions } from "./positionOptions";

const { timeout, maximumAge } = positionOptions;

export const position: typeof contract = {
  async read() {
    try {
      const reading = (await getLastKnownPositionAsync({ maxAge: maximumAge })) ?? (await readWithinTimeout());
      return reading && { latitude: reading.coords.latitude, longitude: reading.coords.longitude };
    } catch {
      return undefined;
    }
  },
};

function readWithinTimeout() {
  let timer: ReturnType<typeof setTimeout>;
  const tooLate = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), timeout);
  });
  return Promise.race([getCurrentPositionAsync({ accuracy: Accuracy.Low }), tooLate]).finally(() =>
    clearTimeout(timer),
  );
}
