import { BankAccountGallery } from './BankAccountGallery'

export const gallery = { 'Bank accounts and addresses': BankAccountGallery }
