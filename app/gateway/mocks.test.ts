import axios from "axios";
import { AppId } from "../config/environments";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { APIGateWay } from "./APIGateWay";
import { MemoryGateway } from "./MemoryGateway";
import { isMockEnabled, mockData } from "./mocks";

const sampled = { Type: "none", Path: "rest/V1/filterGroup" } as const;

test("a development build answers a sampled path itself, the shop never does", async () => {
  const send = jest.fn(async (config) => ({ data: '"asked"', status: 200, statusText: "", headers: {}, config }));
  axios.defaults.adapter = send;
  jest.spyOn(console, "log").mockImplementation(() => {});

  const sample = await new APIGateWay().get(sampled);
  expect(sample).toHaveProperty("filter_groups.length", 6);
  expect(await new APIGateWay().get(sampled)).toBe(sample);
  expect(send).not.toHaveBeenCalled();

  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, AppId.Production);
  expect(await new APIGateWay().get(sampled)).toBe("asked");
});

test("only a whole path has a sample", async () => {
  expect(isMockEnabled(`${sampled.Path}?a=1`)).toBe(false);
  await expect(mockData("rest/V1/filterGroups")).rejects.toEqual({ status: 404, message: "Mock data not found" });
});
