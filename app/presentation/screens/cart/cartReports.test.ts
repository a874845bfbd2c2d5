import { GTMGateway } from "../../../integrations/GTMGateway";
import { reportQuantityChange } from "./cartReports";

const sendEvent = jest.spyOn(GTMGateway, "sendEvent").mockImplementation();
beforeEach(() => jest.clearAllMocks());

test.each([
  [6, "add_to_cart", 1],
  [4, "remove_from_cart", 1],
  [2, "remove_from_cart", 3],
])("reports the change of a quantity from 5 to %i as %s", (quantity, event, reportedQuantity) => {
  reportQuantityChange({ name: "Blus", qty: 5 }, quantity, {});
  expect(sendEvent).toHaveBeenCalledTimes(1);
  expect(sendEvent.mock.calls[0]).toMatchObject([event, { items: [{ quantity: reportedQuantity }] }]);
});
