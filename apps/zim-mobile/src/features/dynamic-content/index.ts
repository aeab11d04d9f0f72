import { dynamicContentFlags } from '@veltra/app-shared/flags/tables/dynamic-content'
import type { Feature } from '@veltra/navigation/Feature'

export const dynamicContent = {
  flags: dynamicContentFlags,
} satisfies Feature
