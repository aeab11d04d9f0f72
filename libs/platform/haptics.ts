import * as Haptics from 'expo-haptics'
import { isAndroid } from './os'

const {
  ImpactFeedbackStyle: Impact,
  NotificationFeedbackType: Notification,
  AndroidHaptics: Android,
} = Haptics

const IOS_HAPTICS = {
  selection: () => Haptics.selectionAsync(),
  impactLight: () => Haptics.impactAsync(Impact.Light),
  impactMedium: () => Haptics.impactAsync(Impact.Medium),
  impactHeavy: () => Haptics.impactAsync(Impact.Heavy),
  notificationSuccess: () => Haptics.notificationAsync(Notification.Success),
  notificationWarning: () => Haptics.notificationAsync(Notification.Warning),
  notificationError: () => Haptics.notificationAsync(Notification.Error),
}

const ANDROID_HAPTICS = {
  virtualKey: () => Haptics.performAndroidHapticsAsync(Android.Virtual_Key),
  virtualKeyRelease: () => Haptics.performAndroidHapticsAsync(Android.Virtual_Key_Release),
  contextClick: () => Haptics.performAndroidHapticsAsync(Android.Context_Click),
  longPress: () => Haptics.performAndroidHapticsAsync(Android.Long_Press),
  keyboardTap: () => Haptics.performAndroidHapticsAsync(Android.Keyboard_Tap),
  confirm: () => Haptics.performAndroidHapticsAsync(Android.Confirm),
  reject: () => Haptics.performAndroidHapticsAsync(Android.Reject),
}

export type IosHaptic = keyof typeof IOS_HAPTICS
export type AndroidHaptic = keyof typeof ANDROID_HAPTICS
/** The kind for iOS, then the one for Android; an empty slot plays nothing there. */
export type HapticPair = readonly [ios?: IosHaptic | null, android?: AndroidHaptic | null]

export const triggerHaptic = ([ios, android]: HapticPair) => {
  const play = isAndroid ? android && ANDROID_HAPTICS[android] : ios && IOS_HAPTICS[ios]
  // Feedback is a nicety: a device that can't play it is no failure.
  if (play) play().catch(() => undefined)
}
