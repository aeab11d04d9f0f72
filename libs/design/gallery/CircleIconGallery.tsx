/*
 * Shows circle icons by tone and by size, and circles that hold a text instead of an icon.
 */
import { CircleIcon, CircleIconText, type CircleIconSize, type CircleIconTone } from '../circle-icon'
import { Bank } from '../icons/Bank'
import { Specimens } from './Specimens'

const TONES: CircleIconTone[] = ['primary', 'neutral', 'positive', 'negative', 'warning', 'info']
const SIZES: CircleIconSize[] = ['xl', 'lg', 'md', 'sm', 'xs', 'xxs']

/**
 * The circles with text use four of the six sizes and count from the index, so xl shows 1 and sm
 * shows 4.
 */
export const CircleIconGallery = () => (
  <>
    <Specimens title="tone">
      {TONES.map(tone => (
        <CircleIcon key={tone} icon={Bank} tone={tone} />
      ))}
    </Specimens>
    <Specimens title="size">
      {SIZES.map(size => (
        <CircleIcon key={size} icon={Bank} size={size} />
      ))}
    </Specimens>
    <Specimens title="text">
      {(['xl', 'lg', 'md', 'sm'] as const).map((size, index) => (
        <CircleIconText key={size} text={`${index + 1}`} size={size} />
      ))}
    </Specimens>
  </>
)
