type ProductWithGallery = { media_gallery_entries?: readonly { file?: string; disabled?: boolean }[] };

/** Leaves out the pictures that the shop's editors have hidden. */
export const getPictureFiles = ({ media_gallery_entries = [] }: ProductWithGallery = {}): string[] =>
  media_gallery_entries.flatMap(({ file, disabled }) => (file && !disabled ? file : []));
