import { SecondFactorGallery } from './SecondFactorGallery'

export const gallery = { 'Second factors': SecondFactorGallery }
