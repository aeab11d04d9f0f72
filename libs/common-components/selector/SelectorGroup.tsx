import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'

/** Several `Selector`s, one below the other. */
export const SelectorGroup = ({ children }: { children?: ReactNode }) => <Layout gap={3}>{children}</Layout>
