import { Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync } from "expo-location";
import type { position as contract } from "./position";
import { positionOptions } from "./positionOptions";

const { timeout, maximumAge } = positionOptions;

export const position: typeof contract = {
  async read() {
    try {
      const location = (await getLastKnownPositionAsync({ maxAge: maximumAge })) ?? (await readPositionWithTimeout());
      return location && { latitude: location.coords.latitude, longitude: location.coords.longitude };
    } catch {
      return undefined;
    }
  },
};

function readPositionWithTimeout() {
  let timer: ReturnType<typeof setTimeout>;
  const afterTimeout = new Promise<undefined>((resolve) => {
    timer = setTimeout(() => resolve(undefined), timeout);
  });
  const location = getCurrentPositionAsync({ accuracy: Accuracy.Low });
  return Promise.race([location, afterTimeout]).finally(() => clearTimeout(timer));
}
