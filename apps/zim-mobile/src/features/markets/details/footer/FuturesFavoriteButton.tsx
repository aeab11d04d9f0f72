import { toCome } from '@veltra/framework/toCome'

export const FuturesFavoriteButton = toCome('The favourite button of a future', () => null)
