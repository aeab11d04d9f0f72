import { memo, type ReactElement } from 'react'
import { createComponentWithFoundation } from '../../Foundation'
import type { SpacingProps } from '../../styleUtils'
import type { IconSize, IconTone } from './constants'
import type { IconGenerator } from './drawIcon'

export type IconRecord = { generator: IconGenerator; name: string }

export type ZimIconProps = SpacingProps & { size?: IconSize; tone?: IconTone; disabled?: boolean }
export type FoundationIconProps = SpacingProps & { size: number; color: string }

type IconFactory<Props> = (icon: IconRecord, props: Props) => ReactElement
type Factories = { zim: IconFactory<ZimIconProps>; foundation: IconFactory<FoundationIconProps> }

let factories: Factories | undefined

export const setCreateIconFactory = (
  zim: IconFactory<ZimIconProps>,
  foundation: IconFactory<FoundationIconProps>,
) => {
  factories = { zim, foundation }
}

const useFactories = () => {
  if (factories) return factories
  const message =
    'createIcon factory has not been set, make sure to import design system web or mobile first!'
  console.error(message)
  throw new Error(message)
}

/** An icon in its themed form, with the form that takes a raw colour and points beside it. */
export const createIconComponent = (generator: IconGenerator, name: string) => {
  const icon = { generator, name }
  const Zim = (props: ZimIconProps) => {
    // The factories read the theme through hooks, so their result must not be kept between draws.
    'use no memo'
    return useFactories().zim(icon, props)
  }
  const Foundational = (props: FoundationIconProps) => {
    'use no memo'
    return useFactories().foundation(icon, props)
  }
  Zim.displayName = Foundational.displayName = name
  return createComponentWithFoundation(memo(Zim), memo(Foundational))
}

export type IconComponent = ReturnType<typeof createIconComponent>
