import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const AllPairs = toCome('All markets of an asset', (_props: SectionProps) => null)
