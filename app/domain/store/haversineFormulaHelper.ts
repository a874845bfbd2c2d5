const EARTH_RADIUS_KM = 6371;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Returns the distance between two points on the earth, in kilometres. */
export function haversineFormulaHelper(latitude1: number, longitude1: number, latitude2: number, longitude2: number) {
  const latitudeTerm = Math.sin(toRadians(latitude1 - latitude2) / 2) ** 2;
  const longitudeTerm = Math.sin(toRadians(longitude1 - longitude2) / 2) ** 2;
  const haversine = latitudeTerm + Math.cos(toRadians(latitude1)) * Math.cos(toRadians(latitude2)) * longitudeTerm;
  return 2 * EARTH_RADIUS_KM * Math.atan2(Math.sqrt(haversine), Math.sqrt(1 - haversine));
}
