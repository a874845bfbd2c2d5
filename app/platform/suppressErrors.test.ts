import { suppressErrors } from "./suppressErrors";

test("returns undefined if a function of the service throws or rejects", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const fail = () => {
    throw new Error("offline");
  };
  const service = suppressErrors({ tag: fail, user: { name: fail }, recommend: async () => fail(), open: () => 5 });
  expect([service.tag(), service.user.name(), await service.recommend(), service.open()]).toEqual([
    undefined,
    undefined,
    undefined,
    5,
  ]);
});
