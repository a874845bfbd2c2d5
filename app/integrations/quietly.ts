/** A link that can't be followed leaves the shopper in place. */
export async function quietly(follow: () => unknown): Promise<void> {
  try {
    await follow();
  } catch (error) {
    console.log("A link opened nothing", error);
  }
}
