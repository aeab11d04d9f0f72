import type { ComponentType } from 'react'
import { AnimatedNumberGallery } from './AnimatedNumberGallery'
import { AssetRowGallery } from './AssetRowGallery'
import { AmountGallery } from './AmountGallery'
import { BannerGallery } from './BannerGallery'
import { CameraGallery } from './CameraGallery'
import { DateGallery } from './DateGallery'
import { DeviceGallery } from './DeviceGallery'
import { EmptyStateGallery } from './EmptyStateGallery'
import { FilterGallery } from './FilterGallery'
import { FormScreenGallery } from './FormScreenGallery'
import { InfoRowGallery } from './InfoRowGallery'
import { InputGallery } from './InputGallery'
import { LegacyGallery } from './LegacyGallery'
import { ListStateGallery } from './ListStateGallery'
import { LoadingGallery } from './LoadingGallery'
import { MarkGallery } from './MarkGallery'
import { ScrollGallery } from './ScrollGallery'
import { SheetGallery } from './SheetGallery'
import { SkeletonGallery } from './SkeletonGallery'
import { ToastGallery } from './ToastGallery'
import { TooltipGallery } from './TooltipGallery'
import { TradeConfirmationGallery } from './TradeConfirmationGallery'
import { TransferGallery } from './TransferGallery'
import { TrendlineGallery } from './TrendlineGallery'
import { VideoGallery } from './VideoGallery'

/** The components of this lib by title, each with all its variants. */
export const gallery: Readonly<Record<string, ComponentType>> = {
  'Palette components': LegacyGallery,
  'Filled inputs': InputGallery,
  'Date input': DateGallery,
  'Asset rows': AssetRowGallery,
  'Scroll context': ScrollGallery,
  Camera: CameraGallery,
  Device: DeviceGallery,
  Video: VideoGallery,
  'Trade confirmation': TradeConfirmationGallery,
  'Info rows': InfoRowGallery,
  'Labels with tooltip': TooltipGallery,
  Toasts: ToastGallery,
  'Form screen': FormScreenGallery,
  'Amount and answers': AmountGallery,
  'Top banners': BannerGallery,
  'Empty states': EmptyStateGallery,
  Skeletons: SkeletonGallery,
  'States of a list': ListStateGallery,
  'Loading bricks': LoadingGallery,
  'Marks and countdown': MarkGallery,
  Trendline: TrendlineGallery,
  'Animated numbers': AnimatedNumberGallery,
  'Bottom sheet': SheetGallery,
  'Filters and menus': FilterGallery,
  'Transfer views': TransferGallery,
}
