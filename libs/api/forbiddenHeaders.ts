/** Lower-case names of headers that only the platform itself may set. */
export const FORBIDDEN_HEADERS: ReadonlySet<string> = new Set()
