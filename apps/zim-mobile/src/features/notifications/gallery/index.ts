import { PriceAlertGallery } from './PriceAlertGallery'

export const gallery = { 'Price alerts': PriceAlertGallery }
