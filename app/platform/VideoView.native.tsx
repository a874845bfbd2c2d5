import { useEffect, useMemo, useRef } from "react";
import { View } from "react-native";
import { WebView } from "react-native-webview";
import { settings } from "../config/settings";
import { getYouTubeEmbedUrl } from "./getYouTubeEmbedUrl";
import type { VideoView as Contract } from "./VideoView";
import { isForInnerFrame } from "./webViewRequests";

/** The script ends with `true`, because iOS logs a warning if a script returns a promise, as `play()` does. */
const buildPlaybackScript = (isPlaying: boolean) =>
  `document.querySelector("video")?.${isPlaying ? "play" : "pause"}(); true;`;

export const VideoView: typeof Contract = ({ id, isPlaying, style }) => {
  const player = useRef<WebView<object>>(null);
  // YouTube's player doesn't play without a referrer.
  const source = useMemo(() => ({ uri: getYouTubeEmbedUrl(id), headers: { Referer: settings.websiteUrl } }), [id]);
  useEffect(() => player.current?.injectJavaScript(buildPlaybackScript(isPlaying)), [isPlaying]);

  return (
    <View style={style} accessibilityLabel="Video">
      <WebView
        ref={player}
        source={source}
        onLoadEnd={() => player.current?.injectJavaScript(buildPlaybackScript(isPlaying))}
        onShouldStartLoadWithRequest={(request) => isForInnerFrame(request) || request.url === source.uri}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={false}
        scrollEnabled={false}
      />
    </View>
  );
};
