import axios from "axios";
import { AppId } from "../config/selectEnvironment";
import { MEMORY_GATEWAY } from "../config/storageKeys";
import { APIGateWay } from "./APIGateWay";
import { MemoryGateway } from "./MemoryGateway";
import { isMockEnabled, mockData } from "./mocks";

const resource = { Type: "none", Path: "rest/V1/filterGroup" } as const;

test("returns sample data in development builds, but not in production", async () => {
  const sendRequest = jest.fn(async (config) => ({
    data: '"response"',
    status: 200,
    statusText: "",
    headers: {},
    config,
  }));
  axios.defaults.adapter = sendRequest;
  jest.spyOn(console, "log").mockImplementation(() => {});

  const sample = await new APIGateWay().get(resource);
  expect(sample).toHaveProperty("filter_groups.length", 6);
  expect(await new APIGateWay().get(resource)).toBe(sample);
  expect(sendRequest).not.toHaveBeenCalled();

  MemoryGateway.set(MEMORY_GATEWAY.APP_ID, AppId.Production);
  expect(await new APIGateWay().get(resource)).toBe("response");
});

test("finds sample data only for the complete path", async () => {
  expect(isMockEnabled(`${resource.Path}?a=1`)).toBe(false);
  await expect(mockData("rest/V1/filterGroups")).rejects.toEqual({ status: 404, message: "Mock data not found" });
});
