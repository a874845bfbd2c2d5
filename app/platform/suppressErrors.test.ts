import { suppressErrors } from "./suppressErrors";

test("a service that fails in any way hurts nobody", async () => {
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
