import type { ComponentType } from 'react'
import { DepthGallery } from './DepthGallery'
import { LineGallery } from './LineGallery'
import { TechnicalGallery } from './TechnicalGallery'

/** The charts by title, each with all its variants. */
export const gallery: Readonly<Record<string, ComponentType>> = {
  'Line and bar charts': LineGallery,
  'Depth chart': DepthGallery,
  'Technical chart': TechnicalGallery,
}
