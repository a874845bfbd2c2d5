/** YouTube loops a single video only if `playlist` contains it too. */
export const getYouTubeEmbedUrl = (id: string) =>
  `https://www.youtube.com/embed/${id}?controls=0&loop=1&playlist=${id}&playsinline=1&enablejsapi=1`;
