import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** As what a Canadian client is certified. */
export type CertificationStatusKey = 'unset' | 'permitted' | 'accredited' | 'eligible' | 'none'

export const certificationStatusKeySelector: Selector<CertificationStatusKey> = toCome(
  'The certification of Canadian clients',
  () => 'none',
)
/** Why the open margin positions could not be loaded. */
export const errorForBundledPositionsSelector: Selector<unknown> = toCome(
  'The error of the open margin positions',
  () => null,
)
/** Whether the user trades on margin by the newer rules: without a choice of leverage. */
export const isSMv2EnabledSelector: Selector<boolean> = toCome(
  'The newer rules of margin trading',
  () => false,
)
