import { sessionChange$ } from '@veltra/framework/session'

export type Details = Readonly<Record<string, string>>

/** Of a new account, by its asset: who goes back to look something up finds it again. No device stores it. */
export const typedDetails = new Map<string, Details>()
sessionChange$.subscribe(() => typedDetails.clear())
