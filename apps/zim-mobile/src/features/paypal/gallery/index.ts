import { PayPalGallery } from './PayPalGallery'

export const gallery = { PayPal: PayPalGallery }
