import { execFileSync } from "node:child_process";

// A running process can't change its time zone, so each zone needs a process of its own.
function formatInTimeZone(zone: string, ...calls: string[]): string[] {
  const script = `import { formatUtcInJakartaTime, reformatJakartaTime } from "./app/domain/jakartaTime.ts"; console.log(JSON.stringify([${calls}]))`;
  const options = { env: { ...process.env, TZ: zone, NODE_NO_WARNINGS: "1" }, encoding: "utf8" } as const;
  return JSON.parse(execFileSync(process.execPath, ["--input-type=module", "--eval", script], options));
}

test.each(["Asia/Jakarta", "Asia/Makassar", "America/New_York"])(
  "formats times in Western Indonesian Time on a device in %s",
  (zone) => {
    expect(
      formatInTimeZone(
        zone,
        `formatUtcInJakartaTime("2024-03-05 02:07:00", "D MMM YYYY HH:mm [WIB]")`,
        `formatUtcInJakartaTime("2024-03-05 02:07:00", "dddd, D MMM YYYY, HH:mm [WIB]", { daysLater: 1 })`,
        `formatUtcInJakartaTime("2024-08-30 17:00:00", "D MMM YYYY")`,
        // In Jakarta, this is 02:30 on 10 March. Clocks in New York skip that time.
        `formatUtcInJakartaTime("2024-03-09 19:30:00", "D MMM YYYY HH:mm")`,
        `reformatJakartaTime("2024-03-05 09:07:00", "D MMM YYYY HH:mm")`,
        `formatUtcInJakartaTime(undefined, "D MMM YYYY [WIB]")`,
        `formatUtcInJakartaTime("soon", "D MMM YYYY [WIB]")`,
      ),
    ).toEqual([
      "5 Mar 2024 09:07 WIB",
      "Rabu, 6 Mar 2024, 09:07 WIB",
      "31 Agt 2024",
      "10 Mar 2024 02:30",
      "5 Mar 2024 09:07",
      "",
      "",
    ]);
  },
);
