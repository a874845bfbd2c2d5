import type { Focus } from "./focus";

const nothing = () => {};

export const focus: Focus = { visitPage: () => nothing, enterLayer: nothing, coverPage: () => nothing };
