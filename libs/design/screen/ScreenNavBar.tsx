import { use } from 'react'
import { NavBar, type NavBarProps } from '../nav-bar/NavBar'
import { ScreenContext, ScreenScrollableContext } from './ScreenContext'

/** The navigation bar in the tone of its screen, following the scrolling of its content. */
export const ScreenNavBar = (props: NavBarProps) => {
  const tone = use(ScreenContext)?.tone
  return (
    <NavBar
      {...props}
      scrollPosition={use(ScreenScrollableContext)?.scrollPosition}
      tone={tone === 'brand' ? 'primary' : tone}
    />
  )
}
