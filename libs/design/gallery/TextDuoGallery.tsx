import { Layout } from '../layout'
import { ZimTextDuo, type TextDuoTone } from '../text-duo'
import { TYPE_MAP, type TextType } from '../text/tones'
import { Specimens } from './Specimens'

const TYPES = Object.keys(TYPE_MAP) as TextType[]
const TONES: TextDuoTone[] = ['primary', 'neutral', 'positive', 'negative']

export const TextDuoGallery = () => (
  <>
    <Specimens title="type">
      <Layout gap={3}>
        {TYPES.map(type => (
          <ZimTextDuo key={type} type={type} primaryText="64,250.10" secondaryText="USD" />
        ))}
      </Layout>
    </Specimens>
    <Specimens title="tone, same colour">
      {TONES.map(tone => (
        <ZimTextDuo key={tone} tone={tone} type="body1" primaryText="0.25" secondaryText="BTC" />
      ))}
      <ZimTextDuo useSameColor type="body1" primaryText="5" secondaryText="x" />
      <ZimTextDuo type="heading2" secondaryType="heading5" primaryText="64,250.10" secondaryText="USD" />
    </Specimens>
  </>
)
