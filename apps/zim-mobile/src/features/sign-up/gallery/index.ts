import { FieldGallery } from './FieldGallery'
import { StepGallery } from './StepGallery'

export const gallery = { 'Steps of the onboarding': StepGallery, 'Answers in the onboarding': FieldGallery }
