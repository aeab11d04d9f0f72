import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const Positions = toCome('The positions of a market', (_props: SectionProps) => null)
