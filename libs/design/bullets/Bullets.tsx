import { Children } from 'react'
import { Layout, type LayoutProps } from '../layout'
import type { TextTone } from '../text'
import { BulletItem } from './BulletItem'

export type BulletsProps = LayoutProps & { tone?: TextTone }

/** A list of points. Its texts become one point each; other children stay as they are. */
export const Bullets = ({ children, tone, ...props }: BulletsProps) => (
  <Layout gap={3} {...props}>
    {Children.toArray(children).map(child => {
      if (typeof child !== 'string') return child || null
      return child && <BulletItem key={child} body={child} tone={tone} />
    })}
  </Layout>
)
