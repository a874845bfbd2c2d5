import { useEffect, useState } from "react";
import { Image } from "react-native";

/** The shape of a picture of the web. Unknown until the picture has been loaded. */
export function useAspectRatio(address?: string): number | undefined {
  const [measured, setMeasured] = useState<{ address: string; aspectRatio: number }>();
  useEffect(() => {
    if (!address) return;
    const fit = (width: number, height: number) =>
      width > 0 && height > 0 && setMeasured({ address, aspectRatio: width / height });
    // A page is complete without it.
    Image.getSize(address, fit, () => {});
  }, [address]);
  return measured?.address === address ? measured?.aspectRatio : undefined;
}
