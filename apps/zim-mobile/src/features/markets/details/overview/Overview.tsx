import { toCome } from '@veltra/framework/toCome'

export const Overview = toCome('The overview of a market', () => null)
