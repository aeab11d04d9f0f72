import type { ComponentType } from 'react'
import { gallery as charts } from '@veltra/charts/gallery'
import { gallery as commonComponents } from '@veltra/common-components/gallery'
import { gallery as design } from '@veltra/design/gallery'
import { FEATURES } from '../edition/gather'

type Sections = Readonly<Record<string, ComponentType>>

/** The components of the libs and of all features, by title. */
export const loadSections = async (): Promise<Sections> => {
  const ofFeatures = await Promise.all(FEATURES.map(async ({ gallery }) => (await gallery?.())?.gallery))
  return Object.assign({}, design, commonComponents, charts, ...ofFeatures)
}
