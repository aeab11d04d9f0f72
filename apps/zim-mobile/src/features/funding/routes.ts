import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

const parseType = (text: string) => (text === 'deposit' || text === 'withdraw' ? text : undefined)

export const links = [link('goToFunding/:type?', Routes.Funding, { parse: { type: parseType } })]
