import "./testServices";
import { addBreadcrumb } from "@sentry/react-native";
import { waitFor } from "@testing-library/react-native";
import { DeviceEventEmitter, NativeModules } from "react-native";
import { attribution } from "./attribution";
import { chat } from "./chat";
import { crashReporter } from "./crashReporter";
import { facebookSignIn } from "./facebookSignIn";
import { googleSignIn } from "./googleSignIn";
import { performanceMetric } from "./performanceMetric";
import { socialEvents } from "./socialEvents";

const {
  FBAccessToken,
  FBAppEventsLogger,
  FBGraphRequest,
  FBLoginManager,
  NativeRNFBTurboPerf,
  RNGoogleSignin,
  RNSentry,
  YMChat,
} = NativeModules;

test("reports crashes without secrets and without what the shopper has tapped", async () => {
  const removeSecrets = (text: string) => text.replace(/\?[^"]+/, "");
  crashReporter.init("https://key@crash.example/1", ["Non-Error exception captured"], removeSecrets);
  addBreadcrumb({ type: "http", category: "xhr", data: { url: "https://shop.example/orders?email=budi@mail.co" } });
  addBreadcrumb({ category: "touch", message: "Jl. Braga No. 12" });
  crashReporter.report(new Error("Non-Error exception captured"));
  crashReporter.report(new Error('GET "https://shop.example/account?authcode=A1" failed'));
  await waitFor(() => expect(RNSentry.captureEnvelope).toHaveBeenCalled());
  const report = Buffer.from(RNSentry.captureEnvelope.mock.lastCall[0], "base64").toString();
  expect(report).toContain('GET \\"https://shop.example/account\\" failed');
  expect(report).toContain('"https://shop.example/orders"');
  expect(report).not.toMatch(/Non-Error|budi|A1|Braga/);
});

test("measures requests", () => {
  const metric = performanceMetric.start("https://shop.example/account", "GET");
  metric?.stop({ status: 200, contentType: "application/json", payloadSize: 12 });
  const [id, ...request] = NativeRNFBTurboPerf.startHttpMetric.mock.lastCall;
  expect(request).toEqual(["https://shop.example/account", "GET"]);
  const response = { httpResponseCode: 200, responseContentType: "application/json", responsePayloadSize: 12 };
  expect(NativeRNFBTurboPerf.stopHttpMetric).toHaveBeenCalledWith(id, expect.objectContaining(response));
});

test("reports the link of an advertisement, but no failed attribution", () => {
  const listener = jest.fn();
  attribution.onOpen(listener);
  const data = { link: "kelvanti://category/12?af_dp=1" };
  DeviceEventEmitter.emit("onAppOpenAttribution", JSON.stringify({ status: "success", data }));
  DeviceEventEmitter.emit("onAppOpenAttribution", "{");
  expect(listener.mock.calls).toEqual([[{ data }]]);
});

test("signs in with Facebook and reads the profile", async () => {
  const permissions = ["public_profile", "email"];
  expect(await facebookSignIn.signIn(permissions)).toEqual({ accessToken: "budi-facebook" });
  expect(FBLoginManager.logInWithPermissions).toHaveBeenCalledWith(permissions);
  FBGraphRequest.start.mockImplementationOnce((_requests: unknown, _timeout: number, respond: CallableFunction) =>
    respond(null, null, [[null, { name: "Budi" }]]),
  );
  expect(await facebookSignIn.fetchProfile("email, name")).toEqual({ name: "Budi" });
  FBLoginManager.logInWithPermissions.mockResolvedValueOnce({ isCancelled: true });
  FBAccessToken.getCurrentAccessToken.mockClear();
  expect(await facebookSignIn.signIn(permissions)).toBeUndefined();
  expect(FBAccessToken.getCurrentAccessToken).not.toHaveBeenCalled();
});

test("reports Facebook's events without an amount, too", () => {
  socialEvents.log("fb_mobile_search", undefined, { fb_search_string: "blus" });
  expect(FBAppEventsLogger.logEvent).toHaveBeenCalledWith("fb_mobile_search", 0, { fb_search_string: "blus" });
});

test("signs out of Google and Facebook before each sign-in, so that the shopper can choose another account", async () => {
  RNGoogleSignin.signOut.mockRejectedValueOnce(new Error("12500"));
  FBLoginManager.logOut.mockImplementationOnce(() => {
    throw new Error("not initialized");
  });
  for (const signIn of [() => googleSignIn.signIn("client-id"), () => facebookSignIn.signIn(["email"])]) {
    expect(await signIn()).toMatchObject({ accessToken: expect.stringContaining("budi") });
  }
  const getLastCall = (method: jest.Mock) => method.mock.invocationCallOrder.at(-1);
  expect(getLastCall(RNGoogleSignin.signOut)).toBeLessThan(getLastCall(RNGoogleSignin.signIn) ?? 0);
  expect(getLastCall(FBLoginManager.logOut)).toBeLessThan(getLastCall(FBLoginManager.logInWithPermissions) ?? 0);
});

test("configures Google before signing out, because the application may have been restarted", async () => {
  await googleSignIn.signOut("client-id");
  expect(RNGoogleSignin.configure).toHaveBeenCalledWith(
    expect.objectContaining({ webClientId: "client-id", offlineAccess: true }),
  );
  const [configured] = RNGoogleSignin.configure.mock.invocationCallOrder;
  expect(configured).toBeLessThan(RNGoogleSignin.signOut.mock.invocationCallOrder[0]);
});

test("the chat forgets the member's name after a sign-out", () => {
  chat.setPayload({ name: "BudiSantoso" });
  expect(chat.open()).toBe(true);
  chat.close();
  expect(YMChat.setPayload).toHaveBeenLastCalledWith({ name: "" });
});
