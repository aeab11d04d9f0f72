import { toCome } from '@veltra/framework/toCome'

export const OrientationChanger = toCome('The chart of a phone turned sideways', () => null)
