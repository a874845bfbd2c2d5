/** A video loops only as a list of itself. */
export const getYouTubeEmbedUrl = (id: string) =>
  `https://www.youtube.com/embed/${id}?controls=0&loop=1&playlist=${id}&playsinline=1&enablejsapi=1`;
