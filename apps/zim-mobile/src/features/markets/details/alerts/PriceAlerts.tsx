import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const PriceAlerts = toCome('The price alerts of a market', (_props: SectionProps) => null)
