import { LinkedBankGallery } from './LinkedBankGallery'

export const gallery = { 'Linked banks': LinkedBankGallery }
