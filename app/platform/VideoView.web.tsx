import { useEffect, useRef, useState } from "react";
import { View } from "react-native";
import { getYouTubeEmbedUrl } from "./getYouTubeEmbedUrl";
import type { VideoView as Contract } from "./VideoView";

export const VideoView: typeof Contract = ({ id, isPlaying, style }) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setLoaded] = useState(false);
  useEffect(() => {
    if (!isLoaded) return;
    const playbackCommand = { event: "command", func: isPlaying ? "playVideo" : "pauseVideo", args: [] };
    frame.current?.contentWindow?.postMessage(JSON.stringify(playbackCommand), new URL(getYouTubeEmbedUrl(id)).origin);
  }, [id, isPlaying, isLoaded]);

  return (
    <View style={style}>
      <iframe
        ref={frame}
        title="Video"
        src={getYouTubeEmbedUrl(id)}
        allow="autoplay; encrypted-media"
        loading="lazy"
        style={{ border: 0, width: "100%", height: "100%" }}
        onLoad={() => setLoaded(true)}
      />
    </View>
  );
};
