import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import type { VideoView as Contract } from "./VideoView";
import { videoAddress } from "./videoAddress";

export const VideoView: typeof Contract = ({ id, isPlaying, style }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    if (!isLoaded) return;
    const command = { event: "command", func: isPlaying ? "playVideo" : "pauseVideo", args: [] };
    frame.current?.contentWindow?.postMessage(JSON.stringify(command), new URL(videoAddress(id)).origin);
  }, [id, isPlaying, isLoaded]);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Video"
        src={videoAddress(id)}
        allow="autoplay; encrypted-media"
        loading="lazy"
        style={{ border: 0, width: "100%", height: "100%" }}
        onLoad={() => setLoaded(true)}
      />
    </View>
  );
};
