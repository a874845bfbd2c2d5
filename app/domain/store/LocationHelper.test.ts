import { NavigationController } from "../../gateway/NavigationController";
import { permissions } from "../../platform/permissions";
import { position } from "../../platform/position";
import { LocationHelper } from "./LocationHelper";

const here = { latitude: -6.2, longitude: 106.8 };
const store = { source_code: "JKT01", name: "Senayan", latitude: "-7.2", longitude: "106.8" };

test.each([
  ["can be located", "granted", here, { location: here }, 111.19],
  ["can't be located", "granted", undefined, undefined, 0],
  ["doesn't want to be located", "denied", here, undefined, 0],
] as const)("a shopper who %s gets to the stores", async (_name, answer, reading, parameters, distance) => {
  const navigate = jest.spyOn(NavigationController, "navigate").mockReset();
  jest.spyOn(permissions, "location").mockResolvedValue(answer);
  jest.spyOn(position, "read").mockResolvedValue(reading);

  await LocationHelper.checkAndRequestPermission();
  await LocationHelper.checkAndRequestPermissionOrderDetail(store);

  const { source_code, ...place } = store;
  expect(navigate.mock.calls).toEqual([
    ["Location", parameters],
    ["DetailMap", expect.objectContaining({ ...place, distance: expect.closeTo(distance, 2) })],
  ]);
});
