import { createIconComponent, setCreateIconFactory } from './createIconComponent'
import { useFoundationIcon, useZimIcon } from './drawIcon'
import { Path, Svg } from './svg'

setCreateIconFactory(useZimIcon, useFoundationIcon)

const LINE = { stroke: true, strokeLinecap: 'round', strokeLinejoin: 'round' } as const

/** An icon of the set: path data of its lines and of its solid parts, in a 24-unit box. */
export const createIcon = (name: string, { lines, solid }: { lines?: string; solid?: string }) =>
  createIconComponent(
    ({ svgProps, pathProps }) => (
      <Svg {...svgProps()}>
        {solid && <Path {...pathProps({ d: solid, fill: true })} />}
        {lines && <Path {...pathProps({ d: lines, ...LINE })} />}
      </Svg>
    ),
    name,
  )
