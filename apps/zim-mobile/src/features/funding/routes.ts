import { link } from '@veltra/navigation/Link'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'

const parseType = (text: string) => (text === 'deposit' || text === 'withdraw' ? text : undefined)

/** A screen that was opened by its name knows itself which way the money goes. */
const getType = (params: NonNullable<ParamsOf<Routes.Funding>>) => {
  const { type } = (('screen' in params ? params.params : params) ?? {}) as { type?: unknown }
  return typeof type === 'string' ? parseType(type) : undefined
}

export const links = [
  link('goToFunding/:type?', Routes.Funding, {
    parse: { type: parseType },
    getAddress: params => ['goToFunding', getType(params)].filter(Boolean).join('/'),
  }),
]
