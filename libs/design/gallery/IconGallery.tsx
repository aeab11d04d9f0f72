/*
 * Draws the icons by tone, by size, disabled and as a whole set, with the lists read from the icon
 * module and its constants, so a new tone, size or icon appears here unasked.
 */
import * as icons from '../icons'
import { ICON_SIZE, ICON_TONE, type IconSize, type IconTone } from '../icons/core/constants'
import { Specimens } from './Specimens'

/**
 * Object.keys is typed as string[], hence the cast back to the key type.
 */
const tones = Object.keys(ICON_TONE) as IconTone[]
const sizes = Object.keys(ICON_SIZE) as IconSize[]

/**
 * The last block renders each runtime export of the icons index as a component, so a helper or
 * constant exported there would be rendered too.
 */
export const IconGallery = () => (
  <>
    <Specimens title="tones">
      {tones.map(tone => (
        <icons.Bell key={tone} tone={tone} />
      ))}
    </Specimens>
    <Specimens title="sizes">
      {sizes.map(size => (
        <icons.ShieldTick key={size} size={size} />
      ))}
    </Specimens>
    <Specimens title="disabled">
      <icons.Trash disabled />
    </Specimens>
    <Specimens title="the set">
      {Object.entries(icons).map(([name, Icon]) => (
        <Icon key={name} tone="neutral" />
      ))}
    </Specimens>
  </>
)
