import { settings } from "../../../config/settings";
import { HtmlView } from "../../../platform/HtmlView";

const LINES = 3;

/** The first lines of a post. */
export const NewsDescriptionView = ({ html }: { html?: string }) =>
  html ? <HtmlView html={pageAround(html)} /> : null;

const pageAround = (html: string) => `<!DOCTYPE html><html><head>
<meta name="viewport" content="width=device-width, user-scalable=no">
<link rel="stylesheet" href="${settings.fontAddress}/css2?family=Poppins:wght@400&amp;display=swap"><style>
body { display: -webkit-box; -webkit-box-orient: vertical; -webkit-line-clamp: ${LINES}; overflow: hidden; margin: 0; }
body, p { margin: 0; font: 12px/17px Poppins, sans-serif; }
</style></head><body>${html}</body></html>`;
