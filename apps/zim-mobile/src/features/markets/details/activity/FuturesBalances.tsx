import { toCome } from '@veltra/framework/toCome'
import type { SectionProps } from '../sections'

export const FuturesBalances = toCome('The balances for futures', (_props: SectionProps) => null)
