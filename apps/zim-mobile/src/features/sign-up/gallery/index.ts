import { StepGallery } from './StepGallery'

export const gallery = { 'Steps of the onboarding': StepGallery }
