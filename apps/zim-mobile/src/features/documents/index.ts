import type { Feature } from '@veltra/navigation/Feature'
import { screens } from './stacks'

export const documents = { screens } satisfies Feature
