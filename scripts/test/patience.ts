import { vi } from 'vitest'

/** What comes in a moment may take more than the usual second on a busy machine. */
export const PATIENCE_IN_MS = 8000

const { waitFor, waitUntil } = vi
type Options = Parameters<typeof waitFor>[1]
const withPatience = (options: Options) =>
  typeof options === 'number' ? options : { timeout: PATIENCE_IN_MS, ...options }

vi.waitFor = (check, options) => waitFor(check, withPatience(options))
vi.waitUntil = (check, options) => waitUntil(check, withPatience(options))
