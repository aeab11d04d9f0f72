import { ManageSecurityGallery } from './ManageSecurityGallery'
import { SecondFactorGallery } from './SecondFactorGallery'

export const gallery = { 'Second factors': SecondFactorGallery, 'Manage security': ManageSecurityGallery }
