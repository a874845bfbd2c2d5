import { useEffect, useState } from "react";
import { Image } from "react-native";

export function useImageAspectRatio(imageUrl?: string): number | undefined {
  const [measured, setMeasured] = useState<{ imageUrl: string; aspectRatio: number }>();
  useEffect(() => {
    if (!imageUrl) return;
    const saveAspectRatio = (width: number, height: number) => {
      if (width > 0 && height > 0) setMeasured({ imageUrl, aspectRatio: width / height });
    };
    const ignoreError = () => {};
    Image.getSize(imageUrl, saveAspectRatio, ignoreError);
  }, [imageUrl]);
  return measured?.imageUrl === imageUrl ? measured?.aspectRatio : undefined;
}
