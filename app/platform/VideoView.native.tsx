import { useEffect, useMemo, useRef } from "react";
import { View } from "react-native";
import type { WebView } from "react-native-webview";
import { settings } from "../config/settings";
import { getYouTubeEmbedUrl } from "./getYouTubeEmbedUrl";
import { buildPlaybackScript } from "./pageScripts";
import { RestartingWebView } from "./RestartingWebView";
import type { VideoView as Contract } from "./VideoView";
import { isForInnerFrame } from "./webViewRequests";

export const VideoView: typeof Contract = ({ id, isPlaying, style }) => {
  const player = useRef<WebView<object>>(null);
  // YouTube's player doesn't play without a referrer.
  const source = useMemo(() => ({ uri: getYouTubeEmbedUrl(id), headers: { Referer: settings.websiteUrl } }), [id]);
  useEffect(() => player.current?.injectJavaScript(buildPlaybackScript(isPlaying)), [isPlaying]);

  return (
    <View style={style} accessibilityLabel="Video">
      <RestartingWebView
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
