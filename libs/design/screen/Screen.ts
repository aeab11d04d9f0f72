import { Footer } from './Footer'
import { ScreenScrollableContext } from './ScreenContext'
import { ScreenFrame } from './ScreenFrame'
import { ScreenFlashList, ScreenFlatList, ScreenSectionList } from './ScreenLists'
import { ScreenNavBar } from './ScreenNavBar'
import { ScreenRefreshControl } from './ScreenRefreshControl'
import { ScreenScrollableHeaderDivider } from './ScreenScrollableHeaderDivider'
import { ScreenScrollView } from './ScreenScrollView'

/** The root of every screen. */
export const Screen = Object.assign(ScreenFrame, {
  ScrollView: ScreenScrollView,
  FlatList: ScreenFlatList,
  SectionList: ScreenSectionList,
  FlashList: ScreenFlashList,
  RefreshControl: ScreenRefreshControl,
  NavBar: ScreenNavBar,
  ScreenContext: ScreenScrollableContext,
  HeaderDivider: ScreenScrollableHeaderDivider,
  Footer,
})
