import { BankPaymentGallery } from './BankPaymentGallery'

export const gallery = { 'Payments from banks': BankPaymentGallery }
