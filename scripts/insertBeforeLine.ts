/** Inserts text into a generated file, unless the file already contains the text. */
export function insertBeforeLine(contents: string, line: string, addition: string, file: string): string {
  if (contents.includes(addition)) return contents;
  if (!contents.includes(line))
    throw new Error(`${file} lacks the line "${line.trim()}". Update the config plugins in scripts/.`);
  return contents.replace(line, () => addition + line);
}
