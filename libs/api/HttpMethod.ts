/**
 * Maps each HTTP method's name to itself and derives the type from the keys.
 */
export const HttpMethod = { GET: 'GET', POST: 'POST', PUT: 'PUT', PATCH: 'PATCH', DELETE: 'DELETE' } as const
export type HttpMethod = keyof typeof HttpMethod
