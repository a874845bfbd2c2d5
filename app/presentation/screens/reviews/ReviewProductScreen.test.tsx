import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createErrorResponse, flushPendingWork, respondInTurn, testShop } from "../../../data/testShop";
import { DropDownHolder } from "../../components/feedback/DropDownHolder";
import { ReviewProductScreen } from "./ReviewProductScreen";

async function openReview(response: unknown) {
  const { wrapper, requests } = testShop({ "POST rest/V1/products/7/reviews": response });
  const onPress = jest.fn();
  const params = { product: { item_id: 1, parent_item: { product_id: 7 } }, entity_id: 900, onPress };
  const route = { key: "", name: "ReviewProduct" as const, params };
  await render(<ReviewProductScreen route={route} navigation={{ goBack: jest.fn() } as never} />, { wrapper });
  return { requests, onPress };
}

test("doesn't send the review when the shopper presses the Next key", async () => {
  const { requests } = await openReview({ items: [] });
  await fireEvent(screen.getByLabelText("Tulis Ulasan Menarik"), "submitEditing");
  await act(flushPendingWork);
  expect(requests).toEqual([]);
});

test("ignores a double tap, and sends a rejected review again after another tap", async () => {
  const showError = jest.spyOn(DropDownHolder, "showErrorAlert").mockImplementation(() => {});
  const pendingResponse = Promise.withResolvers();
  const { requests, onPress } = await openReview(respondInTurn(pendingResponse.promise, { items: [] }));

  await fireEvent.press(screen.getByRole("radio", { name: "5 / 5" }));
  await fireEvent.changeText(screen.getByLabelText("Tulis Ulasan Menarik"), "Adem");
  const tapSend = () => fireEvent.press(screen.getByRole("button", { name: "KIRIM" }));
  await tapSend();
  await tapSend();
  pendingResponse.resolve(createErrorResponse(400, "Coba lagi nanti."));
  await act(flushPendingWork);
  expect(showError).toHaveBeenCalledWith("Coba lagi nanti.");
  await tapSend();
  await act(flushPendingWork);
  expect(onPress.mock.calls).toEqual([[false], [true]]);
  const posts = requests.filter(({ request }) => request.startsWith("POST"));
  expect(posts).toHaveLength(2);
  expect(posts[1]?.body).toMatchObject({ review: { detail: "Adem", ratings: [{ value: 5 }] } });
});
