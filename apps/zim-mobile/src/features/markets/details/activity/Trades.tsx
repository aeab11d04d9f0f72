import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const Trades = toCome('The trades of the user', (_props: SectionProps) => null)
