/*
 * Lays out IconButton as a grid of variants, one Specimens block per emphasis with the six tones
 * inside, which makes 4 × 6 = 24 buttons. Two more blocks run through the sizes, and the last one
 * shows states that exclude or overlay the rest. Nothing here holds state or handles a press.
 */
import type { ButtonEmphasis, ButtonSize } from '../button'
import { IconButton, type IconButtonTone } from '../icon-button'
import { Bell } from '../icons/Bell'
import { Specimens } from './Specimens'

const EMPHASES: ButtonEmphasis[] = ['high', 'medium', 'low', 'none']
/**
 * The annotation rejects a name that is not in the type, but a tone added to the type later does
 * not show up until it is listed here.
 */
const TONES: IconButtonTone[] = ['primary', 'neutral', 'positive', 'negative', 'warning', 'info']
const SIZES: ButtonSize[] = ['xl', 'lg', 'md', 'sm', 'xs']

/**
 * The keys 'medium' and 'none' occur in both emphasis lists. They don't clash, because React
 * compares keys within one array and each map call yields its own.
 */
export const IconButtonGallery = () => (
  <>
    {EMPHASES.map(emphasis => (
      <Specimens key={emphasis} title={`emphasis ${emphasis}`}>
        {TONES.map(tone => (
          <IconButton
            key={tone}
            icon={Bell}
            emphasis={emphasis}
            tone={tone}
            size="md"
            accessibilityLabel={tone}
          />
        ))}
      </Specimens>
    ))}
    {(['medium', 'none'] as const).map(emphasis => (
      <Specimens key={emphasis} title={`size, emphasis ${emphasis}`}>
        {SIZES.map(size => (
          <IconButton key={size} icon={Bell} emphasis={emphasis} size={size} accessibilityLabel={size} />
        ))}
      </Specimens>
    ))}
    <Specimens title="loading, disabled, floating">
      <IconButton icon={Bell} loading accessibilityLabel="Loading" />
      <IconButton icon={Bell} loading emphasis="none" accessibilityLabel="Loading" />
      <IconButton icon={Bell} disabled accessibilityLabel="Disabled" />
      <IconButton icon={Bell} emphasis="medium" zimHasBlurBackground accessibilityLabel="Floating" />
    </Specimens>
  </>
)
