import { useEffect, useState } from 'react'
import { Layout } from '@veltra/design/layout'
import { Logo } from './Logo'

/** A quick start shows its first screen at once, without a flash of the logo. */
const DELAY_IN_MS = 500

/** Stands in for the first screen while there is nothing that it could show. */
export const Splash = () => {
  const [isLate, setLate] = useState(false)
  useEffect(() => {
    const timeout = setTimeout(() => setLate(true), DELAY_IN_MS)
    return () => clearTimeout(timeout)
  }, [])

  return (
    <Layout flex align="center" justify="center">
      {isLate && <Logo />}
    </Layout>
  )
}
