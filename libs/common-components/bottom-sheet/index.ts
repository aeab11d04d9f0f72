export {
  BottomSheet,
  BOTTOM_SHEET_SPACING,
  useBottomSheetRef,
  type BottomSheetProps,
  type BottomSheetRef,
} from './BottomSheet'
export { DragHandle } from './DragHandle'
export { GradientContainer, type GradientPoint } from './GradientContainer'
export { useBottomSheetBackgroundColor } from '../floating-panel/useBottomSheetBackgroundColor'
