/** Matches the player of a single video. Playlists and live streams have a word instead of the video's id. */
const VIDEO_FRAME =
  /<iframe[^>]*\s(?:data-)?src=["'][^"']*youtube(?:-nocookie)?\.com\/embed\/(?!videoseries|live_stream)([\w-]+)[^>]*>[^<]*<\/iframe>/gi;

const createVideoLink = (id: string) => `<a class="youtube-video" href="https://www.youtube.com/watch?v=${id}">
<img alt="Video" src="https://i.ytimg.com/vi/${id}/hqdefault.jpg">
<svg viewBox="-80 -45 160 90"><circle r="12" opacity="0.7"/><path d="M-4-6L7 0L-4 6Z" fill="#fff"/></svg></a>`;

/** Many pages reserve the height of a video by the padding of its parent. The picture needs no such padding. */
const STYLE = `<style>
.youtube-video { position: relative; display: block; }
.youtube-video img { display: block; width: 100%; aspect-ratio: 16 / 9; object-fit: cover; }
.youtube-video svg { position: absolute; top: 0; left: 0; width: 100%; height: 100%; }
:has(> .youtube-video:only-child) { height: auto !important; padding: 0 !important; }
</style>`;

/**
 * Replaces YouTube's player by a picture that opens the video. The player doesn't work in the application's views, because
 * their pages have no URL that browsers could send as the referrer.
 */
export function linkYouTubeVideos(html: string): string {
  const linkedHtml = html.replace(VIDEO_FRAME, (_frame, id: string) => createVideoLink(id));
  return linkedHtml === html ? html : linkedHtml + STYLE;
}
