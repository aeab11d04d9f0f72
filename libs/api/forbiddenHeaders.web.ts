/** A browser sets these itself, and complains when a page tries to. */
export const FORBIDDEN_HEADERS: ReadonlySet<string> = new Set(['cookie', 'referer', 'user-agent'])
