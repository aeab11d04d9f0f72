import { createLocalPlaidLink } from './localPlaidLink'

export const plaidLinkModule = createLocalPlaidLink()
