import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const OpenOrders = toCome('The open orders of a market', (_props: SectionProps) => null)
