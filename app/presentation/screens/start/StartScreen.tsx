import { useEffect } from "react";
import { CustomerHelper } from "../../../domain/member/CustomerHelper";
import { dispatch } from "../../../gateway/dispatch";
import { AppsflyerGateway } from "../../../integrations/AppsflyerGateway";
import { runWhenIdle } from "../../../platform/runWhenIdle";
import { getAttributeSet, getColorAttributeSet, getStoreConfig } from "../../../state/general";
import { getReturnsGroupStatus } from "../../../state/order";
import { SplashPicture } from "../../components/base/SplashPicture";

/** Shows the splash picture for a second, and sends the first requests without waiting for the responses. */
export function StartScreen({ onEnd }: { onEnd: () => void }) {
  useEffect(() => {
    const isSignedIn = CustomerHelper.isSignedIn();
    AppsflyerGateway.sendOpenAppEvent();
    runWhenIdle(() => {
      dispatch(getStoreConfig());
      dispatch(getAttributeSet());
      dispatch(getColorAttributeSet());
      if (isSignedIn) dispatch(getReturnsGroupStatus());
    });
  }, []);

  return <SplashPicture duration={1000} onEnd={onEnd} />;
}
