import { InteracGallery } from './InteracGallery'

export const gallery = { 'Interac e-Transfer': InteracGallery }
