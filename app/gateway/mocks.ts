export const isMockEnabled = (_path: string): boolean => false;
export const mockData = <Body>(_path: string): Promise<Body> =>
  Promise.reject({ status: 404, message: "Mock data not found" });
