import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const Balances = toCome('The balances of a pair', (_props: SectionProps) => null)
