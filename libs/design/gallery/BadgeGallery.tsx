/*
 * Shows badges in each listed tone at both emphases, then in each listed size, with a short text
 * and with an icon.
 */
import { Badge, type BadgeSize, type BadgeTone } from '../badge'
import { Star } from '../icons/Star'
import { Specimens } from './Specimens'

/**
 * The type rejects a wrong tone but doesn't notice a missing one, so a new tone has to be added by
 * hand.
 */
const TONES: BadgeTone[] = ['primary', 'neutral', 'positive', 'warning', 'negative', 'info', 'new']
const SIZES: BadgeSize[] = ['sm', 'md', 'lg']

export const BadgeGallery = () => (
  <>
    {(['high', 'low'] as const).map(emphasis => (
      <Specimens key={emphasis} title={`emphasis ${emphasis}`}>
        {TONES.map(tone => (
          <Badge key={tone} text={tone} emphasis={emphasis} tone={tone} />
        ))}
      </Specimens>
    ))}
    <Specimens title="size">
      {SIZES.map(size => (
        <Badge key={size} text="5x" size={size} tone="neutral" />
      ))}
      {SIZES.map(size => (
        <Badge key={size} text="Favorite" size={size} iconLeft={Star} />
      ))}
    </Specimens>
  </>
)
