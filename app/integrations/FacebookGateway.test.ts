import { MEMORY_GATEWAY } from "../config/storageKeys";
import { getRecordedCalls } from "../platform/recordedCalls";

/** Sends an event before and after the back end's setting changes. Returns how many events were reported. */
function countReportedEvents(firstSetting?: boolean, laterSetting?: boolean): number {
  getRecordedCalls().length = 0;
  jest.isolateModules(() => {
    const { FacebookGateway } = jest.requireActual<typeof import("./FacebookGateway")>("./FacebookGateway");
    const { MemoryGateway } = jest.requireActual<typeof import("../gateway/MemoryGateway")>("../gateway/MemoryGateway");
    for (const enable of [firstSetting, laterSetting]) {
      MemoryGateway.set(MEMORY_GATEWAY.FACEBOOK_ENABLE, enable === undefined ? null : { enable });
      FacebookGateway.sendSearchEvent({ keyword: "blus", isSuggestion: false });
    }
  });
  return getRecordedCalls().length;
}

test("ignores changes of the back end's setting after the first event", () => {
  expect(countReportedEvents(false, true)).toBe(0);
  expect(countReportedEvents(undefined, false)).toBe(2);
});
