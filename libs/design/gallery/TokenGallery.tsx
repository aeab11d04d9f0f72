import { View } from 'react-native'
import { Foundation } from '../Foundation'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

const { borderRadius, color, spacing } = Foundation
const { transparent: _transparent, ...families } = color

export const TokenGallery = () => (
  <>
    {Object.entries(families).map(([name, steps]) => (
      <Specimens key={name} title={name}>
        <Layout horizontal wrap shrink>
          {Object.entries(steps).map(([step, backgroundColor]) => (
            <View
              key={step}
              role="img"
              accessibilityLabel={step}
              style={{ backgroundColor, width: 24, height: 32 }}
            />
          ))}
        </Layout>
      </Specimens>
    ))}
    <Specimens title="spacing">
      {Object.entries(spacing).map(([step, width]) => (
        <Layout key={step} align="center">
          <View style={{ width, height: 16, backgroundColor: color.purple[500] }} />
          <Text type="labelMono2">{step}</Text>
        </Layout>
      ))}
    </Specimens>
    <Specimens title="borderRadius">
      {Object.entries(borderRadius).map(([step, radius]) => (
        <Layout
          key={step}
          align="center"
          justify="center"
          style={{ width: 48, height: 48, borderRadius: radius, backgroundColor: color.grey['opacity-24'] }}
        >
          <Text type="labelMono2">{step}</Text>
        </Layout>
      ))}
    </Specimens>
  </>
)
