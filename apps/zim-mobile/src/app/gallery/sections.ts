import type { ComponentType } from 'react'
import { AnimatedNumberGallery } from '@veltra/common-components/gallery/AnimatedNumberGallery'
import { AssetRowGallery } from '@veltra/common-components/gallery/AssetRowGallery'
import { CameraGallery } from '@veltra/common-components/gallery/CameraGallery'
import { DateGallery } from '@veltra/common-components/gallery/DateGallery'
import { BannerGallery as TopBannerGallery } from '@veltra/common-components/gallery/BannerGallery'
import { EmptyStateGallery } from '@veltra/common-components/gallery/EmptyStateGallery'
import { FilterGallery } from '@veltra/common-components/gallery/FilterGallery'
import { FormScreenGallery } from '@veltra/common-components/gallery/FormScreenGallery'
import { InfoRowGallery } from '@veltra/common-components/gallery/InfoRowGallery'
import { InputGallery as FilledInputGallery } from '@veltra/common-components/gallery/InputGallery'
import { LegacyGallery } from '@veltra/common-components/gallery/LegacyGallery'
import { LoadingGallery } from '@veltra/common-components/gallery/LoadingGallery'
import { MarkGallery } from '@veltra/common-components/gallery/MarkGallery'
import { SkeletonGallery } from '@veltra/common-components/gallery/SkeletonGallery'
import { SheetGallery } from '@veltra/common-components/gallery/SheetGallery'
import { ScrollGallery } from '@veltra/common-components/gallery/ScrollGallery'
import { TradeConfirmationGallery } from '@veltra/common-components/gallery/TradeConfirmationGallery'
import { ToastGallery } from '@veltra/common-components/gallery/ToastGallery'
import { TooltipGallery } from '@veltra/common-components/gallery/TooltipGallery'
import { TransferGallery } from '@veltra/common-components/gallery/TransferGallery'
import { TrendlineGallery } from '@veltra/common-components/gallery/TrendlineGallery'
import { VideoGallery } from '@veltra/common-components/gallery/VideoGallery'
import { AssetIconGallery } from '@veltra/design/gallery/AssetIconGallery'
import { BadgeGallery } from '@veltra/design/gallery/BadgeGallery'
import { BulletsGallery } from '@veltra/design/gallery/BulletsGallery'
import { ButtonGallery } from '@veltra/design/gallery/ButtonGallery'
import { ButtonGroupGallery } from '@veltra/design/gallery/ButtonGroupGallery'
import { CardGallery } from '@veltra/design/gallery/CardGallery'
import { CheckboxGallery } from '@veltra/design/gallery/CheckboxGallery'
import { CircleIconGallery } from '@veltra/design/gallery/CircleIconGallery'
import { ConsumerBannerGallery } from '@veltra/design/gallery/ConsumerBannerGallery'
import { ContainerGallery } from '@veltra/design/gallery/ContainerGallery'
import { ContextMenuGallery } from '@veltra/design/gallery/ContextMenuGallery'
import { DividerGallery } from '@veltra/design/gallery/DividerGallery'
import { DropdownButtonGallery } from '@veltra/design/gallery/DropdownButtonGallery'
import { GroupGallery } from '@veltra/design/gallery/GroupGallery'
import { IconButtonGallery } from '@veltra/design/gallery/IconButtonGallery'
import { IconGallery } from '@veltra/design/gallery/IconGallery'
import { IllustrationGallery } from '@veltra/design/gallery/IllustrationGallery'
import { InputGallery } from '@veltra/design/gallery/InputGallery'
import { LayoutGallery } from '@veltra/design/gallery/LayoutGallery'
import { ListItemGallery } from '@veltra/design/gallery/ListItemGallery'
import { NavBarGallery } from '@veltra/design/gallery/NavBarGallery'
import { NotificationGallery } from '@veltra/design/gallery/NotificationGallery'
import { PillGallery } from '@veltra/design/gallery/PillGallery'
import { ProgressGallery } from '@veltra/design/gallery/ProgressGallery'
import { QRCodeGallery } from '@veltra/design/gallery/QRCodeGallery'
import { RangeBarGallery } from '@veltra/design/gallery/RangeBarGallery'
import { ScreenGallery } from '@veltra/design/gallery/ScreenGallery'
import { SegmentedControlGallery } from '@veltra/design/gallery/SegmentedControlGallery'
import { SliderGallery } from '@veltra/design/gallery/SliderGallery'
import { SwipeToConfirmGallery } from '@veltra/design/gallery/SwipeToConfirmGallery'
import { SwitchGallery } from '@veltra/design/gallery/SwitchGallery'
import { TableRowGallery } from '@veltra/design/gallery/TableRowGallery'
import { TabsGallery } from '@veltra/design/gallery/TabsGallery'
import { TextDuoGallery } from '@veltra/design/gallery/TextDuoGallery'
import { TextGallery } from '@veltra/design/gallery/TextGallery'
import { TokenGallery } from '@veltra/design/gallery/TokenGallery'
import { TouchableGallery } from '@veltra/design/gallery/TouchableGallery'

/** One line a component. */
export const SECTIONS: Record<string, ComponentType> = {
  Tokens: TokenGallery,
  Text: TextGallery,
  'Text duo': TextDuoGallery,
  Layout: LayoutGallery,
  Touchable: TouchableGallery,
  Button: ButtonGallery,
  'Palette components': LegacyGallery,
  Checkbox: CheckboxGallery,
  'Dropdown button': DropdownButtonGallery,
  'Context menu': ContextMenuGallery,
  'Icon button': IconButtonGallery,
  'Button group': ButtonGroupGallery,
  Badge: BadgeGallery,
  Pill: PillGallery,
  Bullets: BulletsGallery,
  'Circle icons': CircleIconGallery,
  Divider: DividerGallery,
  Container: ContainerGallery,
  Card: CardGallery,
  Group: GroupGallery,
  'Consumer banner': ConsumerBannerGallery,
  Inputs: InputGallery,
  'Filled inputs': FilledInputGallery,
  'Date input': DateGallery,
  'Asset rows': AssetRowGallery,
  'Scroll context': ScrollGallery,
  Camera: CameraGallery,
  Video: VideoGallery,
  'Trade confirmation': TradeConfirmationGallery,
  Switch: SwitchGallery,
  'List item': ListItemGallery,
  'Table row': TableRowGallery,
  'Info rows': InfoRowGallery,
  'Labels with tooltip': TooltipGallery,
  Notification: NotificationGallery,
  Toasts: ToastGallery,
  'Navigation bar': NavBarGallery,
  Screen: ScreenGallery,
  'Form screen': FormScreenGallery,
  Tabs: TabsGallery,
  'Segmented control': SegmentedControlGallery,
  Slider: SliderGallery,
  'Swipe to confirm': SwipeToConfirmGallery,
  'Range bar': RangeBarGallery,
  Progress: ProgressGallery,
  'Top banners': TopBannerGallery,
  'Empty states': EmptyStateGallery,
  Skeletons: SkeletonGallery,
  'Loading bricks': LoadingGallery,
  'Marks and countdown': MarkGallery,
  Trendline: TrendlineGallery,
  'Animated numbers': AnimatedNumberGallery,
  'QR code': QRCodeGallery,
  'Bottom sheet': SheetGallery,
  'Filters and menus': FilterGallery,
  'Transfer views': TransferGallery,
  Icons: IconGallery,
  Illustrations: IllustrationGallery,
  'Asset icons': AssetIconGallery,
}
