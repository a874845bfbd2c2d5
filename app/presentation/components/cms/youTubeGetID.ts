const TEXT_BEFORE_ID = /vi\/|v=|\/v\/|\/embed\/|youtu\.be\//;

/** Returns the video id of a YouTube URL in any format. Other texts are treated as the id itself. */
export function youTubeGetID(url = ""): string {
  const [text = "", textFromId] = url.replace(/[<>]/g, "").split(TEXT_BEFORE_ID);
  if (textFromId === undefined) return text;
  return textFromId.match(/^[\w-]*/)?.[0] ?? "";
}
