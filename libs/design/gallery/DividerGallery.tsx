/*
 * Shows the divider in three looks, first across a column and then upright between two texts.
 */
import { Divider } from '../divider'
import { Layout } from '../layout'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Without the const assertion the emphasis would widen to string, and the looks could no longer be
 * spread into the divider's props.
 */
const LOOKS = [{ emphasis: 'high' }, { emphasis: 'low' }, { dashed: true }] as const

export const DividerGallery = () => (
  <>
    <Specimens title="emphasis high, emphasis low, dashed">
      <Layout flex gap={5}>
        {LOOKS.map((look, index) => (
          <Divider key={index} {...look} />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="vertical">
      {LOOKS.map((look, index) => (
        <Layout key={index} horizontal gap={4}>
          <Text>Bid</Text>
          <Divider vertical {...look} />
          <Text>Ask</Text>
        </Layout>
      ))}
    </Specimens>
  </>
)
