import { MessageGallery } from './MessageGallery'
import { PriceAlertGallery } from './PriceAlertGallery'

export const gallery = { 'Messages to the user': MessageGallery, 'Price alerts': PriceAlertGallery }
