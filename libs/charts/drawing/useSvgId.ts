import { useId } from 'react'

/** Browsers look ids up in the whole page, so each chart needs its own. */
export const useSvgId = (name: string) => `${name}-${useId().replace(/\W/g, '')}`
