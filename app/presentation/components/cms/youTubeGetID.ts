const MARKER = /vi\/|v=|\/v\/|\/embed\/|youtu\.be\//;

/** The id of the video that an address of any form leads to; an address without a known form is taken for the id. */
export function youTubeGetID(url = ""): string {
  const [whole = "", afterMarker] = url.replace(/[<>]/g, "").split(MARKER);
  return afterMarker === undefined ? whole : (afterMarker.match(/^[\w-]*/)?.[0] ?? "");
}
