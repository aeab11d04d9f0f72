import { toCome } from '@veltra/framework/toCome'

export const CreateAlertButton = toCome('The button for a price alert', () => null)
