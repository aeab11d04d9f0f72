import { NavigationContainer, NavigationIndependentTree, useFocusEffect } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { Modal } from 'react-native'
import { Button } from '@veltra/design/button'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Text } from '@veltra/design/text'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { BottomSheet, useBottomSheetRef } from '../bottom-sheet'
import { FilterPanel } from '../filter-panel'
import { SortSample } from './FilterGallery'

const Stack = createStackNavigator()
const TRANSPARENT = { headerShown: false, contentStyle: { backgroundColor: 'transparent' } }
const SHEET_IS_OPEN = { routes: [{ name: 'Below' }, { name: 'Sheet' }] }

const toParagraphs = (count: number): ReactNode =>
  Array.from({ length: count }, (_, index) => (
    <Text key={index} type="body1" spacingBottom={4}>
      {`Paragraph ${index + 1}: this one is part of a long text.`}
    </Text>
  ))

const SheetWithFooter = () => {
  const sheet = useBottomSheetRef()
  return (
    <BottomSheet
      ref={sheet}
      title="Withdraw"
      footer={<Button text="Continue" onPress={() => void sheet.current?.dismiss()} />}
    >
      {toParagraphs(3)}
    </BottomSheet>
  )
}

const GrowingSheet = () => {
  const [isLong, setIsLong] = useState(false)
  return (
    <BottomSheet
      title="Details"
      footer={<Button text={isLong ? 'Show less' : 'Show more'} onPress={() => setIsLong(!isLong)} />}
    >
      {toParagraphs(isLong ? 8 : 2)}
    </BottomSheet>
  )
}

const SHEETS: Record<string, ReactNode> = {
  short: <BottomSheet title="What is a limit order?">{toParagraphs(2)}</BottomSheet>,
  'without a title': <BottomSheet>{toParagraphs(1)}</BottomSheet>,
  long: <BottomSheet title="Terms">{toParagraphs(30)}</BottomSheet>,
  'with a footer': <SheetWithFooter />,
  growing: <GrowingSheet />,
  filters: (
    <FilterPanel>
      <SortSample />
    </FilterPanel>
  ),
}

/** Has the focus again once the sheet has closed. */
const Below = ({ onFocus }: { onFocus: () => void }) => {
  useFocusEffect(onFocus)
  return null
}

/** Sheets open over the whole window, each as a screen of its own. */
export const SheetGallery = () => {
  const [name, setName] = useState<string>()
  const close = () => setName(undefined)
  return (
    <Specimens title="opened by">
      {Object.keys(SHEETS).map(key => (
        <Button key={key} size="sm" emphasis="low" onPress={() => setName(key)} text={key} />
      ))}
      <Modal visible={!!name} transparent onRequestClose={close} aria-label={name}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }} initialState={SHEET_IS_OPEN}>
            <Stack.Navigator screenOptions={TRANSPARENT}>
              <Stack.Screen name="Below">{() => <Below onFocus={close} />}</Stack.Screen>
              <Stack.Screen name="Sheet">{() => name && SHEETS[name]}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </Modal>
    </Specimens>
  )
}
