/*
 * Shows how Layout places three squares under different sets of props, with the props themselves
 * as the title of the specimen. It returns a bare array, so the blocks need keys.
 */
import { View } from 'react-native'
import { Foundation } from '../Foundation'
import { Layout, type LayoutProps } from '../layout'
import { Specimens } from './Specimens'

const { color, borderRadius } = Foundation

const VARIANTS: LayoutProps[] = [
  { gap: 3 },
  { horizontal: true, gap: 3 },
  { horizontal: true, reverse: true, gap: 3 },
  { horizontal: true, justify: 'between', align: 'center' },
  { horizontal: true, justify: 'evenly', align: 'end' },
]

/**
 * The squares differ in size so that the effect of align can be seen. Since flex and style follow
 * the spread, they would override the same props in a variant.
 */
export const LayoutGallery = () =>
  VARIANTS.map(props => {
    // Doubles as key and title, for example {"gap":3}. Two equal variants would collide, and a
    // function among the props would be dropped from the text.
    const title = JSON.stringify(props)
    return (
      <Specimens key={title} title={title}>
        <Layout {...props} flex style={{ backgroundColor: color.grey['opacity-8'], padding: 8 }}>
          {[24, 16, 32].map(size => (
            <View
              key={size}
              style={{
                width: size,
                height: size,
                borderRadius: borderRadius[2],
                backgroundColor: color.purple['opacity-40'],
              }}
            />
          ))}
        </Layout>
      </Specimens>
    )
  })
