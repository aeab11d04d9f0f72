import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Veltra } from '@veltra/design/icons/Veltra'
import { useTheme } from '@veltra/design/theme'

const { color } = Foundation
const MakersMark = getFoundationalComponent(Veltra)

const COLOR = { light: color.purple[500], dark: color.white.pure }

/** The mark fills two thirds of its box, which makes it 40 points high. */
const SIZE = 60

export const Logo = () => <MakersMark size={SIZE} color={COLOR[useTheme()]} />
