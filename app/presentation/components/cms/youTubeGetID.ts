const MARKER = /vi\/|v=|\/v\/|\/embed\/|youtu\.be\//;

/** Returns the video id of a YouTube URL in any format. Other texts are treated as the id itself. */
export function youTubeGetID(url = ""): string {
  const [whole = "", afterMarker] = url.replace(/[<>]/g, "").split(MARKER);
  return afterMarker === undefined ? whole : (afterMarker.match(/^[\w-]*/)?.[0] ?? "");
}
