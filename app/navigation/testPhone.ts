/*
 * Lets tests run the whole application without a phone. A child process acts as the back end, an
 * axios adapter sends the requests there, and functions that need a device are mocked. The
 * exported helpers at the end find elements by text, role or label, and keep triggering layout
 * events until the element appears. Start the back end before the application sends anything,
 * because the adapter can only be set once the port is known.
 */
import { type ChildProcess, spawn } from "node:child_process";
import { request } from "node:http";
import { fireEvent, screen } from "@testing-library/react-native";
import axios, { type AxiosAdapter } from "axios";
import { Image } from "react-native";
import { device } from "../platform/device";

/**
 * Port 0 makes the system choose a free port. The script prints it, so that the test process can
 * learn it.
 */
const SERVER_SCRIPT = `
import { createBackend } from "./backend/createBackend.ts";
const server = createBackend();
await server.listen({ port: 0, host: "127.0.0.1" });
console.log(server.server.address().port);`;

/** Starts the back end for tests of the whole application. All requests of the application go there. */
export async function startStandInBackEnd(): Promise<ChildProcess> {
  // Only the output is piped, to read the port. Errors of the back end appear directly in the
  // test's own output. The caller receives the process and is responsible for ending it.
  const standIn = spawn(process.execPath, ["--input-type=module", "-e", SERVER_SCRIPT], {
    stdio: ["ignore", "pipe", "inherit"],
  });
  // The first output must be the port. `Number` ignores the line break at its end, so "40123\n"
  // becomes 40123.
  const port = await new Promise((resolve) => standIn.stdout.once("data", resolve));
  axios.defaults.adapter = createAxiosAdapter(Number(port));
  return standIn;
}

/** Mocks the functions that need a phone, and silences the application's log. */
export function setUpTestPhone(): void {
  jest.spyOn(device, "getUniqueId").mockResolvedValue("D1");
  jest.spyOn(Image, "getSize").mockImplementation(async () => ({ width: 4, height: 5 }));
  // Must come before the timers are read below, so that the mocks wrap the real ones.
  jest.useRealTimers();
  // The application's timers must not keep the process running after the last test.
  const { setInterval, setTimeout } = globalThis;
  // Calls the function saved above. Calling the global one here would make the mock call itself
  // endlessly.
  jest.spyOn(globalThis, "setInterval").mockImplementation((...timer) => setInterval(...timer).unref());
  jest.spyOn(globalThis, "setTimeout").mockImplementation((...timer) => setTimeout(...timer).unref());
  // Without this setting, React would warn about updates outside `act`.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  for (const logMethod of ["log", "warn"] as const) jest.spyOn(console, logMethod).mockImplementation(() => {});
}

const createAxiosAdapter =
  (port: number): AxiosAdapter =>
  (config) =>
    new Promise((resolve, reject) => {
      // Drops the host, so a request goes to the local port whichever server the application has
      // addressed.
      const { pathname, search } = new URL(config.url ?? "");
      const headers = config.headers.toJSON() as Record<string, string>;
      const outgoingRequest = request({ port, path: pathname + search, method: config.method, headers }, (reply) => {
        let data = "";
        // With the encoding set, a character whose bytes are split between two parts is still
        // decoded correctly.
        reply.setEncoding("utf8").on("data", (part) => {
          data += part;
        });
        // Replies with an error status, such as 404, also resolve, because axios leaves the status
        // check to the adapter. Only a failed request rejects.
        reply.on("end", () => resolve({ data, status: reply.statusCode ?? 0, statusText: "", headers: {}, config }));
      });
      outgoingRequest.on("error", reject);
      outgoingRequest.end(config.data);
    });

const LAYOUT_EVENT = { nativeEvent: { layout: { x: 0, y: 0, width: 180, height: 60 } }, persist() {} };

/** Lists only render their rows after a layout event. */
async function triggerLayoutAndWait() {
  for (const view of screen.container.queryAll(({ props }) => props.onLayout)) {
    await fireEvent(view, "layout", LAYOUT_EVENT);
    if (view.props.onContentSizeChange) await fireEvent(view, "contentSizeChange", 180, 60);
  }
  // Gives timers and replies from the back end a chance to run before the next search.
  await new Promise((resolve) => setTimeout(resolve, 20));
}

type Name = string | RegExp;

const WAIT_MS = 20_000;

async function waitForElement<Found>(name: Name, findElements: () => Found[]): Promise<Found> {
  const deadline = Date.now() + WAIT_MS;
  for (;;) {
    // The screen on top is the last one in the tree.
    const elementOnTop = findElements().at(-1);
    if (elementOnTop) return elementOnTop;
    // Checked after the search, so the elements are looked up at least once, and once more after
    // the last wait.
    if (Date.now() > deadline) throw new Error(`Can't find "${name}". Visible texts: ${getVisibleTexts()}`);
    await triggerLayoutAndWait();
  }
}

/**
 * Children can be a single value or an array, so ["Total ", 3] becomes "Total 3".
 */
const getVisibleTexts = () =>
  screen
    .queryAllByText(/./)
    .map(({ props }) => [props.children].flat().join(""))
    .join(" | ");

export const waitForText = (text: Name) => waitForElement(text, () => screen.queryAllByText(text));
/**
 * Disabled elements don't match, so a tap waits until the element can be used.
 */
export const tapElement = async (name: Name, role: "button" | "tab" | "radio" | "checkbox" = "button") =>
  fireEvent.press(await waitForElement(name, () => screen.queryAllByRole(role, { name, disabled: false })));
export const enterText = async (label: Name, text: string) =>
  fireEvent.changeText(await waitForElement(label, () => screen.queryAllByLabelText(label)), text);
