export const hour = 3_600_000;
export const day = 24 * hour;

export const jakartaOffset = 7 * hour;

export const formatUtcTime = (time: number) => new Date(time).toISOString().slice(0, 19).replace("T", " ");
export const parseUtcTime = (text: string) => Date.parse(`${text.replace(" ", "T")}Z`);

export const formatInJakartaTime = (time: number) => formatUtcTime(time + jakartaOffset);
