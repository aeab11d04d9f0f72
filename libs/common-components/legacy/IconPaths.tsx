import { Path } from '@veltra/design/icons/core/svg'
import { SvgIcons, type SvgIconName, type SvgPath } from '@veltra/design/palette'

/** What an icon is made of, in a box of 24 units. Without a colour each path keeps its own. */
export const IconPaths = ({
  name,
  color,
  isOriginal = false,
}: {
  name: SvgIconName
  color: string
  isOriginal?: boolean
}) => {
  const paths: readonly SvgPath[] = SvgIcons[name]
  const toFill = (fill?: false | string) => (fill === false ? 'none' : isOriginal ? fill : color)
  return paths.map(({ fill, stroke, ...path }) => (
    <Path key={path.d} {...path} fill={toFill(fill)} stroke={stroke ? color : 'none'} />
  ))
}
