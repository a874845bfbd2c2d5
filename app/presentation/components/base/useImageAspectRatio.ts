import { useEffect, useState } from "react";
import { Image } from "react-native";

/** The shape of a picture of the web. Unknown until the picture has been loaded. */
export function useImageAspectRatio(imageUrl?: string): number | undefined {
  const [measured, setMeasured] = useState<{ imageUrl: string; aspectRatio: number }>();
  useEffect(() => {
    if (!imageUrl) return;
    const fit = (width: number, height: number) =>
      width > 0 && height > 0 && setMeasured({ imageUrl, aspectRatio: width / height });
    // A page is complete without it.
    Image.getSize(imageUrl, fit, () => {});
  }, [imageUrl]);
  return measured?.imageUrl === imageUrl ? measured?.aspectRatio : undefined;
}
