import { Layout } from '../layout'
import { Text, TEXT_TONE_MAP, type TextTone } from '../text'
import { TYPE_MAP, type TextType } from '../text/tones'
import { Specimens } from './Specimens'

const TYPES = Object.keys(TYPE_MAP) as TextType[]
const TONES = Object.keys(TEXT_TONE_MAP) as TextTone[]

export const TextGallery = () => (
  <>
    <Specimens title="type">
      <Layout gap={3}>
        {TYPES.map(type => (
          <Text key={type} type={type}>
            {type} 12,345.67 USD
          </Text>
        ))}
      </Layout>
    </Specimens>
    <Specimens title="tone">
      {TONES.map(tone => (
        <Text key={tone} tone={tone} type="body1">
          {tone}
        </Text>
      ))}
    </Specimens>
    <Specimens title="figures stand in columns">
      <Layout align="end">
        {['64,118.40', '1,111.11', '0.00002718', '−3.07%', '+11.71%'].map(figure => (
          <Text key={figure} type="labelMono1">
            {figure}
          </Text>
        ))}
      </Layout>
    </Specimens>
    <Specimens title="numberOfLines">
      <Text numberOfLines={1}>
        Staked funds stay locked until the unbonding period of the network has ended
      </Text>
    </Specimens>
    <Specimens title="textDecorationLine">
      <Text textDecorationLine="underline" tone="brand">
        Read the fee schedule
      </Text>
    </Specimens>
  </>
)
