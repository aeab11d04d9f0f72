// Part of the package's interface; the app's own screens don't use it.

import type { ComponentType } from 'react'
import {
  Image,
  ScrollView,
  SectionList,
  Text,
  TextInput,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type TextStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'
import { styledComponent } from '@veltra/design/palette'
import { Label } from './Label'

const bind =
  <Props extends object>(Kind: ComponentType<Props>) =>
  <Own extends object = object>(style: TextStyle | ((props: Props & Own) => TextStyle)) =>
    styledComponent<Props, Own>(Kind, style)

/** Makes components whose colours may be keys of the palette: `styled.View({ backgroundColor: 'overlay' })`. */
export const styled = {
  View: bind(View),
  Text: bind(Text),
  TouchableOpacity: bind(TouchableOpacity),
  TouchableWithoutFeedback: bind(TouchableWithoutFeedback),
  ScrollView: bind(ScrollView),
  SectionList: bind(SectionList),
  TextInput: bind(TextInput),
  Image: bind(Image),
  Label: bind(Label),
  AnimatedView: bind(Animated.View),
}
