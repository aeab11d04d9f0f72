import { DocumentGallery } from './DocumentGallery'

export const gallery = { 'Documents and their pictures': DocumentGallery }
