import { AccountRowGallery } from './AccountRowGallery'

export const gallery = { 'Account rows': AccountRowGallery }
