import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links: readonly Link[] = [{ path: 'goToFunding/:type?', to: Routes.Funding }]
