import { marketRoutes } from './markets'

/** Every family of routes, one line each. Paths lie under "/api/internal". */
export const ROUTES = [...marketRoutes]
