import type { scriptAdapter as contract } from "./scriptAdapter";

/**
 * Sends a GET request to a website that doesn't allow requests of other websites, but responds to `callback=NAME` with a
 * script that calls this function. If the script fails or is late, the response has no `data`.
 *
 * The script runs in a frame, where it can't access the shop. Removing the frame also removes the URL, which can contain a
 * card's number, and cancels the request.
 */
export const scriptAdapter: typeof contract = (config) =>
  new Promise((resolve) => {
    const frame = document.createElement("iframe");
    const finish = (data?: unknown) => {
      clearTimeout(timer);
      window.removeEventListener("message", handleMessage);
      frame.remove();
      resolve({ data, status: 200, statusText: "", headers: {}, config });
    };
    const handleMessage = ({ source, data }: MessageEvent<unknown>) => {
      if (source === frame.contentWindow) finish(data);
    };
    const timer = setTimeout(finish, config.timeout);
    window.addEventListener("message", handleMessage);
    frame.hidden = true;
    frame.setAttribute("sandbox", "allow-scripts");
    frame.srcdoc = `<script>function respond(data) { parent.postMessage(data, "*"); }</script>
<script src="${config.baseURL}${config.url}&callback=respond" onload="respond()" onerror="respond()"></script>`;
    document.body.append(frame);
  });
