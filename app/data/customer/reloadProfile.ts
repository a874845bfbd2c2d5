import { getProfile } from "../../state/customer";

export const reloadProfile = () => getProfile(true);
