import { toCome } from '@veltra/framework/toCome'

export const OpenBundledPositionsPoller = toCome('What keeps the margin positions up to date', () => null)
