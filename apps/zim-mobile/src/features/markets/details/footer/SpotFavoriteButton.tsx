import { toCome } from '@veltra/framework/toCome'

export const SpotFavoriteButton = toCome('The favourite button of a pair', () => null)
