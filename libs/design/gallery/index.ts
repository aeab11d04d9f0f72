import type { ComponentType } from 'react'
import { AssetIconGallery } from './AssetIconGallery'
import { BadgeGallery } from './BadgeGallery'
import { BulletsGallery } from './BulletsGallery'
import { ButtonGallery } from './ButtonGallery'
import { ButtonGroupGallery } from './ButtonGroupGallery'
import { CardGallery } from './CardGallery'
import { CheckboxGallery } from './CheckboxGallery'
import { CircleIconGallery } from './CircleIconGallery'
import { ConsumerBannerGallery } from './ConsumerBannerGallery'
import { ContainerGallery } from './ContainerGallery'
import { ContextMenuGallery } from './ContextMenuGallery'
import { DividerGallery } from './DividerGallery'
import { DropdownButtonGallery } from './DropdownButtonGallery'
import { GroupGallery } from './GroupGallery'
import { IconButtonGallery } from './IconButtonGallery'
import { IconGallery } from './IconGallery'
import { IllustrationGallery } from './IllustrationGallery'
import { InputGallery } from './InputGallery'
import { LayoutGallery } from './LayoutGallery'
import { ListItemGallery } from './ListItemGallery'
import { NavBarGallery } from './NavBarGallery'
import { NotificationGallery } from './NotificationGallery'
import { PillGallery } from './PillGallery'
import { ProgressGallery } from './ProgressGallery'
import { QRCodeGallery } from './QRCodeGallery'
import { RangeBarGallery } from './RangeBarGallery'
import { ScreenGallery } from './ScreenGallery'
import { SegmentedControlGallery } from './SegmentedControlGallery'
import { SliderGallery } from './SliderGallery'
import { SwipeToConfirmGallery } from './SwipeToConfirmGallery'
import { SwitchGallery } from './SwitchGallery'
import { TableRowGallery } from './TableRowGallery'
import { TabsGallery } from './TabsGallery'
import { TextDuoGallery } from './TextDuoGallery'
import { TextGallery } from './TextGallery'
import { TokenGallery } from './TokenGallery'
import { TouchableGallery } from './TouchableGallery'

/** The components of this lib by title, each with all its variants. */
export const gallery: Readonly<Record<string, ComponentType>> = {
  Tokens: TokenGallery,
  Text: TextGallery,
  'Text duo': TextDuoGallery,
  Layout: LayoutGallery,
  Touchable: TouchableGallery,
  Button: ButtonGallery,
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
  Switch: SwitchGallery,
  'List item': ListItemGallery,
  'Table row': TableRowGallery,
  Notification: NotificationGallery,
  'Navigation bar': NavBarGallery,
  Screen: ScreenGallery,
  Tabs: TabsGallery,
  'Segmented control': SegmentedControlGallery,
  Slider: SliderGallery,
  'Swipe to confirm': SwipeToConfirmGallery,
  'Range bar': RangeBarGallery,
  Progress: ProgressGallery,
  'QR code': QRCodeGallery,
  Icons: IconGallery,
  Illustrations: IllustrationGallery,
  'Asset icons': AssetIconGallery,
}
