import { EarnGallery } from './EarnGallery'

export const gallery = { Earn: EarnGallery }
